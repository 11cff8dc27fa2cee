namespace Engine.Ui.Controls;

/// <summary>A control's neighbours, for whoever moves the selection without a pointer. None are found by themselves.</summary>
public readonly record struct Navigation(Selectable? Up = null, Selectable? Down = null, Selectable? Left = null, Selectable? Right = null);
