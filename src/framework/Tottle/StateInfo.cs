namespace Mobbi.Tottle;

/// <summary>Information about an animator state. The state lasts <see cref="Length"/> / <see cref="Speed"/> seconds.</summary>
public readonly record struct StateInfo(bool IsLooping, float Length, float Speed, int NameHash, int Layer);
