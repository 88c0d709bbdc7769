namespace Mobbi.Tottle;

/// <summary>Information on an animator state. Its duration in seconds is <see cref="Length"/> / <see cref="Speed"/>.</summary>
public readonly record struct StateInfo(bool IsLooping, float Length, float Speed, int NameHash, int Layer);
