namespace Toybox;

/// <summary>Properties of an animator state. The state lasts <see cref="Length"/> / <see cref="Speed"/> seconds.</summary>
public readonly record struct AnimatorStateInfo(string Name, int Hash, int Layer, float Length, float Speed, bool Loops);
