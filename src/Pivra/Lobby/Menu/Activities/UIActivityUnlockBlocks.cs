using System.Collections;

namespace Halix;

/// <summary>The blocks on a tile, which get their colours when the activity is done.</summary>
public sealed class UIActivityUnlockBlocks : Component
{
    [Authored]
    public ActivityUnlockBlock[] ActivityBlocks { get; set; } = [];

    /// <summary>In seconds.</summary>
    [Authored]
    public float DelayBetweenBlocks { get; set; } = 1;

    /// <summary>The activity's colours count only if there is one for each block.</summary>
    public void DoSetup(ActivityData? data)
    {
        if (data is null)
            return;

        var colors = data.UnlockBlockColors?.Length == ActivityBlocks.Length ? data.UnlockBlockColors : null;
        for (var i = 0; i < ActivityBlocks.Length; i++)
        {
            ActivityBlocks[i].SetColor(colors?[i] ?? ActivityBlocks[i].OwnColor);
            ActivityBlocks[i].ResetModifiers(reverse: Prefs.GetHasPlayedActivityBlockUnlock(data));
        }
    }

    public IEnumerator DoPlayUnlock()
    {
        AudioManager.Instance?.PlaySfx(EAudioClip.ActivityBrickUnlock);
        foreach (var block in ActivityBlocks)
        {
            block.PlayModifiers();
            yield return Pause.Seconds(DelayBetweenBlocks);
        }

        while (Array.Exists(ActivityBlocks, static block => block.IsAnimating()))
            yield return null;
    }
}
