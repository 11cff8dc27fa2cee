using Cardboard;

namespace Programming;

internal static class CommentEditTemplate
{
    private const int LeastLines = 3;
    private const float Width = 620;
    private const float FieldWidth = 500;

    /// <summary>A longer text moves within its field.</summary>
    private const float HighestField = 380;

    public static void Build(World world)
    {
        var canvas = world.Canvas("CommentEditCanvas", CanvasOrder.Dialog);
        var dialog = canvas.Dialog("CommentDialog", Width);
        dialog.Paper.Picture(Sign.Pencil, size: 48).Tinted(Paints.Blue);
        var field = dialog.Paper.Field("Comment", lines: LeastLines);
        GrowWithText(field);

        var delete = dialog.Answers.Button("Delete", Sign.Bin, Paints.Red);
        var cancel = dialog.Answers.Button("Cancel", Sign.Close, Paints.Grey);
        var confirm = dialog.Answers.Button("Confirm", Sign.Tick, Paints.Green);
        canvas.With<CommentEditCanvas>(made =>
        {
            (made.WindowRoot, made.InputField) = (dialog.Root, field);
            made.ConfirmButton = confirm;
            made.CancelButton = cancel;
            made.DeleteButton = delete;
        });
    }

    private static void GrowWithText(InputField field)
    {
        var room = field.GetComponent<LayoutElement>()!;
        var leastHeight = room.PreferredHeight!.Value;
        room.PreferredWidth = FieldWidth;
        field.TextChanged += _ =>
        {
            field.World.Layout.Rebuild((RectTransform)field.Transform.Root);
            var frame = field.RectTransform.Size.Y - ((RectTransform)field.Label!.Transform.Parent!).Size.Y;
            room.PreferredHeight = Math.Clamp(field.Label.PreferredHeight + frame, leastHeight, HighestField);
        };
    }
}
