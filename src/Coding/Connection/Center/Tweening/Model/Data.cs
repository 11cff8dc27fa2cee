namespace Modules.ConnectionCenter.Tweening.Model;

public sealed record Data<T>(T From, T To);
