using Engine.Drawing;

namespace Engine.Ui;

/// <summary>Changes the triangles that the image beside it is drawn with, each time that they are built anew.</summary>
public abstract class MeshEffect : UiComponent
{
    protected internal abstract void Modify(Mesh mesh);

    protected internal override void OnEnabled() => RectTransform.Graphic?.MarkChanged();

    protected internal override void OnDisabled() => RectTransform.Graphic?.MarkChanged();
}
