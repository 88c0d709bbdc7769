namespace Mobbi.Tottle;

/// <summary>What is known of a state of an animator: it lasts <see cref="Length"/> / <see cref="Speed"/> seconds.</summary>
public readonly record struct StateInfo(bool IsLooping, float Length, float Speed, int NameHash, int Layer);
