/*
 * Turns the head line of a briefing into the record of which picture is shown, at which block it
 * appears and at which it goes. Read sets the values that follow from the required words, then
 * lets the optional words replace or add to them.
 */
using Halix;
using Newtonsoft.Json.Linq;

namespace Tool.Course;

/// <summary>Reads a line such as "briefing hand-near during WaitForTrue left".</summary>
internal static class BriefingText
{
    public static JObject Read(Card.Line line)
    {
        if (line.Words is not [_, var picture, var when and ("during" or "listening" or "from"), var block, .. var rest])
            throw line.Fault("Write: briefing PICTURE during BLOCK, listening TRIGGER, or from BLOCK until BLOCK.");

        // Unless "until" says otherwise, the picture goes when the block that it came with is
        // left.
        var briefing = new JObject { ["_imageId"] = picture, ["_executeBlock"] = At(block, EShowBlockState.Entered), ["_blockToHideAt"] = At(block, EShowBlockState.Exited) };
        if (when == "listening")
            briefing["_blockType"] = (int)DynamicBriefing.BlockType.Trigger;
        else
            briefing["_blockToShowAt"] = At(block, EShowBlockState.Entered);

        // Each pass takes one or two words off the front, until none are left: "until Stop left"
        // first moves the hiding to the entering of Stop, then sets the position.
        while (rest is not [])
        {
            (var name, JToken value, rest) = rest switch
            {
                ["until", var last, .. var others] => ("_blockToHideAt", At(last, EShowBlockState.Entered), others),
                ["over", var widget, .. var others] => ("_appearBehaviour", new JObject { ["_widgetBehaviour"] = (int)line.Named<EWidgetElement>(widget) }, others),
                [var side, .. var others] => ("_defaultPosition", (JToken)(int)line.Named<DynamicBriefing.Position>(side), others),
                [] => default,
            };
            briefing[name] = value;
        }

        return briefing;
    }

    private static JObject At(string block, EShowBlockState state) => new() { ["blockName"] = block, ["state"] = (int)state };
}
