using System.Numerics;
using Engine.Input;
using Modules.Common.Features;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class CommentTests : ProjectTest
{
    private readonly IProjectFolder folder;

    public CommentTests()
    {
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        folder = Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start"))));
    }

    private static string[] Texts => [.. Blocks.OfType<ICommentBlock>().Select(comment => comment.CommentContent)];

    [Fact]
    public void A_new_one_comes_into_the_middle_of_the_screen_if_there_are_comments()
    {
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.None);
        Handler.AddCommentBox();
        Assert.Empty(Texts);

        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        Handler.AddCommentBox();
        Assert.Equal(new Vector2(640, 400), Pixel(BlockOf("Comment").View!.GetWorldPosition()));
    }

    [Theory]
    [InlineData("Confirm", "Turns left")]
    [InlineData("Cancel", "Tap to edit")]
    [InlineData("Delete", null)]
    [InlineData(null, "Tap to edit")]
    public void What_the_dialog_ends_with_is_stored(string? button, string? stored)
    {
        Handler.AddCommentBox();
        Reopen();

        Write("Turns left", button);
        Reopen();

        Assert.Equal(stored, Texts.SingleOrDefault());
        Assert.False(CommentEditCanvas.Instance!.WindowRoot.Object.ActiveSelf);
    }

    [Fact]
    [MayLog("ZIBInterface")]
    public void Texts_that_the_disk_does_not_give_now_keep_the_project_shut()
    {
        Handler.AddCommentBox();
        Write("Turns left", "Confirm");
        Close();
        using (File.Open(Path.Combine(folder.DebugName, "comments.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Null(ZIBInterface.Instance!.OpenProject(ZIBInterface.Instance.GetProjectInfo(folder)!, onClose: null, allowProjectUpgrade: false));

        Open(folder);
        Assert.Equal(["Turns left"], Texts);
    }

    [Fact]
    public void Each_canvas_keeps_its_texts_in_its_own_folder()
    {
        Handler.AddCommentBox();
        Write("Outside", "Confirm");
        Edit("Own");
        Handler.AddCommentBox();
        Write("Inside", "Confirm");
        Reopen();

        Assert.Equal(["Outside"], Texts);
        Assert.DoesNotContain("Inside", folder.LoadText("comments.json", isRequired: true));
        Edit("Own");
        Assert.Equal(["Inside"], Texts);
    }

    [Fact]
    public void A_text_outlives_a_save_without_its_block_for_a_redo()
    {
        Handler.AddCommentBox();
        Write("Turns left", "Confirm");
        InteractionLifespan.SetInteraction(null);
        UndoRedoListener.Instance.Undo();
        Handler.SaveProject(forceSave: false, generateThumbnail: false, null);
        Assert.False(folder.FileExists("comments.json"));

        UndoRedoListener.Instance.Redo();

        Assert.Equal(["Turns left"], Texts);
    }

    [Fact]
    [MayLog("ProjectLifespan")]
    public void Texts_that_could_not_be_saved_on_leaving_their_canvas_are_saved_next_time()
    {
        Handler.AddCommentBox();
        Write("Outside", "Confirm");
        var obstacle = Directory.CreateDirectory(Path.Combine(folder.DebugName, PersistenceUtil.UnfinishedSaveFileName));
        Edit("Own");

        obstacle.Delete();
        Reopen();

        Assert.Equal(["Outside"], Texts);
    }

    [Fact]
    [MayLog("CommentsCache")]
    public void Texts_that_cannot_be_read_keep_no_project_shut()
    {
        folder.SaveText("comments.json", "{ \"half\": ");
        Reopen();
        Assert.Equal("Start", Strips);
    }

    private void Write(string text, string? button)
    {
        World.Step();
        World.Click(Grip(BlockOf("Comment")));
        CommentEditCanvas.Instance!.InputField.Text = text;
        World.Step();
        if (button is not null)
            World.Tap("CommentDialog/" + button);
    }

    private void Reopen()
    {
        Close();
        Open(folder);
    }
}
