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
    public void A_text_stays_on_one_line_in_the_width_it_asked_for(string text)
    {
        using var block = new TextBlock(text, Plain);

        Assert.Single(LinesOf(block.Arrange(block.PreferredSize())));
        Assert.Equal(2, LinesOf(block.Arrange(block.PreferredSize() - new Vector2(2, 0))).Count());
    }

    [Theory]
    [InlineData("请你打开，再试", 4, "请你|打开，|再试")]
    [InlineData("答案是「真的」", 4, "答案是|「真的」")]
    [InlineData("あしたちょうど", 4, "あした|ちょうど")]
    [InlineData("赤いプログラム", 5, "赤い|プログラム")]
    [InlineData("友だちに手紙をおくろう", 5, "友だちに|手紙を|おくろう")]
    [InlineData("音を聞き取る", 4, "音を|聞き取る")]
    [InlineData("だから、このボタン", 7, "だから、|このボタン")]
    [InlineData("ページでかえられるよ。", 8, "ページで|かえられるよ。")]
    [InlineData("もうすぐできるよ。", 7, "もうすぐでき|るよ。")]
    [InlineData("허브의 버튼을 누르세요", 5, "허브의 |버튼을 |누르세요")]
    public void Lines_of_the_east_end_where_their_readers_expect_it(string text, int charactersToTheLine, string lines)
    {
        // As wide as its font has them: a system without one for the language shows each as an equally wide box.
        var character = new TextBlock(text[..1], Plain).PreferredSize().X;
        var layout = new TextBlock(text, Plain).Arrange(new Vector2((charactersToTheLine + 0.1f) * character, 500));

        Assert.Equal(lines, string.Join('|', LinesOf(layout)));
    }

    [Theory]
    [InlineData(HorizontalAlignment.Left, "one word too |many")]
    [InlineData(HorizontalAlignment.Center, "one word |too many")]
    public void Centred_lines_leave_no_word_alone(HorizontalAlignment alignment, string lines)
    {
        using var block = new TextBlock("one word too many", Plain with { Horizontal = alignment });

        Assert.Equal(lines, string.Join('|', LinesOf(block.Arrange(block.PreferredSize() - new Vector2(2, 0)))));
    }

    [Fact]
    public void Centred_lines_cut_no_word_that_fits_even_when_another_is_too_long()
    {
        var style = Plain with { Horizontal = HorizontalAlignment.Center };
        using var word = new TextBlock("remember", style);
        using var block = new TextBlock("unforgettable remember me", style);

        Assert.Contains("remember ", LinesOf(block.Arrange(new Vector2(word.PreferredSize().X, 500))));
    }

    [Theory]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("<b>a</b>b</size>", "ab")]
    [InlineData("a < b > c <x>", "a < b > c <x>")]
    [InlineData("<color=#12>a", "<color=#12>a")]
    public void Only_known_tags_are_taken_out_of_the_text(string source, string shown) =>
        Assert.Equal(shown, new TextBlock(source, Plain).Arrange(new Vector2(500)).Text);

    [Fact]
    public void Tags_change_the_size()
    {
        var plain = new TextBlock("Wide", Plain).PreferredSize();

        Assert.Equal(plain.X * 1.5f, new TextBlock("<size=150%>Wide</size>", Plain).PreferredSize().X, 0.01f);
        Assert.Equal(plain.X * 2, new TextBlock("<size=40>Wide", Plain).PreferredSize().X, 0.01f);
        Assert.NotEqual(plain.X, new TextBlock("<b>Wide</b>", Plain).PreferredSize().X, 0.01f);
    }

    [Fact]
    public void A_tab_is_as_wide_as_four_spaces()
    {
        using TextBlock tabbed = new("a\tb", new TextStyle()), spaced = new("a    b", new TextStyle());

        Assert.Equal(spaced.PreferredSize().X, tabbed.PreferredSize().X, 0.01);
    }

    [Fact]
    public void A_link_is_found_only_under_its_own_words()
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
    public void Every_caret_is_found_again_where_it_stands(string text, float width)
    {
        var layout = new TextBlock(text, Plain).Arrange(new Vector2(width, 100));

        for (var character = 0; character <= text.Length; character++)
            Assert.Equal(character, layout.CharacterAt(layout.CaretAt(character).Center));
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_fits_and_cuts_no_word()
    {
        var area = new Vector2(120, 50);
        using var block = new TextBlock("Best fit of a long label", Plain with { Size = 60, SmallestSize = 8 });

        var size = block.Arrange(area).FontSize;
        block.Style = Plain with { Size = size };
        Assert.True(block.PreferredSize(area.X).Y <= area.Y);
        block.Style = Plain with { Size = size + 1 };
        Assert.False(block.PreferredSize(area.X).Y <= area.Y);

        using var word = new TextBlock("Donaudampfschiff", Plain with { Size = 60, SmallestSize = 8 });
        Assert.Single(LinesOf(word.Arrange(area)));
    }

    private static IEnumerable<string> LinesOf(TextLayout layout) =>
        Enumerable.Range(0, layout.Text.Length).GroupBy(at => layout.CaretAt(at).Y, at => layout.Text[at]).Select(line => string.Concat(line));
}
