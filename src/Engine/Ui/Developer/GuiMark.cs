using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Geometry;

namespace Engine.Ui.Developer;

/// <summary>One thing that a pass drew: a text, a picture or a plain area, in pixels from the lower left.</summary>
internal readonly record struct GuiMark(Rect Area, Rect Clip, Color Color, TextBlock? Text = null, Texture? Picture = null)
{
    public void Draw(Painter painter)
    {
        painter.PushClip(Clip);
        if (Text != null)
            painter.DrawText(Text.Arrange(Area.Size), Area.Position, Color);
        else if (Picture != null)
            painter.DrawSprite(new Sprite(Picture), Area, Color);
        else
            painter.DrawRect(Area, Color);
        painter.PopClip();
    }
}
