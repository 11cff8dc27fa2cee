/*
 * Reads a small document with the library's JSON parser and checks how a page looks up its
 * elements by key and kind. The document holds a doubled key, an element without a type and a key
 * without an element.
 */
using System.Numerics;
using BuildingInstructions.Data;
using Modules.Common.Json;

namespace Pivra.Tests.Tutorials;

public sealed class InstructionDocumentTests
{
    [Fact]
    public void APageGivesTheFirstElementOfAKeyInItsKind()
    {
        var parser = new LibraryJsonParser(typeof(BuildingInstruction).Assembly);
        parser.Initialize();

        var page = Assert.Single(parser.DeserializeJson<BuildingInstruction>("""
            {"stepEntries": [{"elements": [
              {"key": "Element", "element": {"$type": "BuildingInstructions.Data.BuildingInstructionStepElement, Pivra", "size": {"x": 3, "y": 4}, "Path": "first"}},
              {"key": "Element", "element": {"$type": "BuildingInstructions.Data.BuildingInstructionStepElement, Pivra", "Path": "second"}},
              {"key": "Rotate", "element": {"$type": "BuildingInstructions.Data.InformationElement, Pivra", "informationType": 1}},
              {"key": "MainInstruction", "element": {"Path": "of no kind"}},
              {"key": "StartPic"}
            ]}]}
            """)!.StepEntries!);

        // The document gives no page number, and -1 stands for that. Likewise the zoom below is 1
        // without being written.
        Assert.Equal(-1, page.PageNumber);
        Assert.True(page.TryGetStepElement(ElementKeys.ELEMENT_KEY, out BuildingInstructionStepElement? parts));
        Assert.Equal(("first", new Vector2(3, 4), 1f), (parts!.Path, parts.Size, parts.ZoomValue));
        Assert.True(page.TryGetStepElement(ElementKeys.ROTATE_KEY, out InformationElement? sign));
        Assert.Equal(InformationElementType.RotateBricks, sign!.InformationType);
        // A key that is present without an element is found and yields null, while a key that is
        // absent returns false.
        Assert.True(page.TryGetStepElement(ElementKeys.START_PIC_KEY, out Element? absent) && absent is null);
        Assert.False(page.TryGetStepElement<Element>(ElementKeys.EYE_WARNING_KEY, out _));
        // Without "$type" the element is not of the kind asked for, and the lookup throws instead
        // of returning false.
        Assert.Throws<InvalidCastException>(() => page.TryGetStepElement<BuildingInstructionStepElement>(ElementKeys.MAIN_INSTRUCTION_KEY, out _));
    }
}
