namespace Toybox;

/// <summary>
/// Properties of an animator state, which can be read without playing it. The state lasts <see cref="Length"/> / <see cref="Speed"/>
/// seconds.
/// </summary>
public readonly record struct AnimatorStateInfo(string Name, int Hash, int Layer, float Length, float Speed, bool Loops);
