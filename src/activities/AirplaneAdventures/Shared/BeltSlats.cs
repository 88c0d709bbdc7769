namespace Mobbi.AirplaneAdventures;

/// <summary>The stripes of a belt along x. They slide by one stripe and jump back, under the covers at both ends.</summary>
public sealed class BeltSlats : Component
{
    /// <summary>From one stripe to the next, in the units of what it hangs on.</summary>
    public float pitch = 1;

    /// <param name="way">To the right, in units of the world.</param>
    public void Roll(float way) =>
        Transform.LocalPosition = Transform.LocalPosition with { X = (Transform.LocalPosition.X + way / Transform.Unit).Wrapped(pitch) };
}
