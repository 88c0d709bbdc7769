namespace Toybox;

/// <summary>What can be known of a state without playing it. It lasts <see cref="Length"/> / <see cref="Speed"/> seconds.</summary>
public readonly record struct AnimatorStateInfo(string Name, int Hash, int Layer, float Length, float Speed, bool Loops);
