using System.Numerics;
using Engine.Drawing.Texts;

namespace Engine.Tests.Drawing;

public class TextTests
{
    private static readonly TextStyle Plain = new() { Size = 20 };

    [Theory]
    [InlineData("Hello, world")]
    [InlineData("Trailing space ")]
    [InlineData("<b>Bold</b> and <size=180%>large</size>")]
    [InlineData("日本語のテキスト")]
    public void ATextStaysOnOneLineInTheWidthItAskedFor(string text)
    {
        using var block = new TextBlock(text, Plain);

        Assert.Equal(1, block.Arrange(block.PreferredSize()).LineCount);
        Assert.Equal(2, block.Arrange(block.PreferredSize() - new Vector2(2, 0)).LineCount);
    }

    [Theory]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("<b>a</b>b</size>", "ab")]
    [InlineData("a < b > c <x>", "a < b > c <x>")]
    [InlineData("<color=#12>a", "<color=#12>a")]
    public void OnlyKnownTagsAreTakenOutOfTheText(string source, string shown) =>
        Assert.Equal(shown, new TextBlock(source, Plain).Arrange(new Vector2(500)).Text);

    [Fact]
    public void TagsChangeTheSize()
    {
        var plain = new TextBlock("Wide", Plain).PreferredSize();

        Assert.Equal(plain.X * 1.5f, new TextBlock("<size=150%>Wide</size>", Plain).PreferredSize().X, 0.01f);
        Assert.Equal(plain.X * 2, new TextBlock("<size=40>Wide", Plain).PreferredSize().X, 0.01f);
        Assert.NotEqual(plain.X, new TextBlock("<b>Wide</b>", Plain).PreferredSize().X, 0.01f);
    }

    [Fact]
    public void ATabIsAsWideAsFourSpaces()
    {
        using TextBlock tabbed = new("a\tb", new TextStyle()), spaced = new("a    b", new TextStyle());

        Assert.Equal(spaced.PreferredSize().X, tabbed.PreferredSize().X, 0.01);
    }

    [Fact]
    public void ALinkIsFoundOnlyUnderItsOwnWords()
    {
        using var block = new TextBlock("Read the <link=terms>terms of use</link> first", Plain);
        var layout = block.Arrange(new Vector2(60, 200));
        var onLink = layout.CaretAt(layout.Text.IndexOf("use", StringComparison.Ordinal)).Center + new Vector2(2, 0);

        Assert.Equal("terms", layout.LinkAt(onLink));
        Assert.Null(layout.LinkAt(layout.CaretAt(2).Center));
        Assert.Null(layout.LinkAt(new Vector2(-5, onLink.Y)));
    }

    [Theory]
    [InlineData("one two three\n\nfour", 70)]
    [InlineData("שלום עולם", 500)]
    public void EveryCaretIsFoundAgainWhereItStands(string text, float width)
    {
        var layout = new TextBlock(text, Plain).Arrange(new Vector2(width, 100));

        for (var character = 0; character <= text.Length; character++)
            Assert.Equal(character, layout.CharacterAt(layout.CaretAt(character).Center));
    }

    [Fact]
    public void BestFitTakesTheLargestSizeThatFitsAndCutsNoWord()
    {
        var area = new Vector2(120, 50);
        using var block = new TextBlock("Best fit of a long label", Plain with { Size = 60, SmallestSize = 8 });

        var size = block.Arrange(area).FontSize;
        block.Style = Plain with { Size = size };
        Assert.True(block.PreferredSize(area.X).Y <= area.Y);
        block.Style = Plain with { Size = size + 1 };
        Assert.False(block.PreferredSize(area.X).Y <= area.Y);

        using var word = new TextBlock("Donaudampfschiff", Plain with { Size = 60, SmallestSize = 8 });
        Assert.Equal(1, word.Arrange(area).LineCount);
    }
}
