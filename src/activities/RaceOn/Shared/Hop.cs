namespace Mobbi.RacingCars;

/// <summary>Hop animation with a slight random tilt, for car parts and objects in the garage.</summary>
/// <param name="Height">Height of the hop, in local units of the animated object's parent.</param>
/// <param name="Tilt">Maximum tilt, in degrees.</param>
public readonly record struct Hop(float Height, float Seconds, float Tilt)
{
    /// <summary>Hop of a tapped object in the garage, such as the toolbox.</summary>
    public static readonly Hop ForTools = new(Height: .3f, Seconds: .4f, Tilt: 4);

    /// <summary>Starts the hop. Replaces any hop started with the same handle.</summary>
    /// <param name="getRestPosition">
    /// Returns the local position on the ground. Called every frame, because the position changes when the car gets different wheels.
    /// </param>
    /// <param name="restAngles">Local rotation after the hop, in degrees.</param>
    public void Start(Component owner, ref Coroutine? handle, Transform target, Func<Vector3> getRestPosition, Vector3 restAngles)
    {
        var hop = this;
        var tilt = new Vector3(GameRandom.Range(-1, 1f), 0, GameRandom.Range(-1, 1f)) * Tilt;
        owner.Over(ref handle, Seconds, progress =>
        {
            float height = hop.Height * MathF.Sin(MathF.PI * progress * (2 - progress));
            target.LocalPosition = getRestPosition() + new Vector3(0, height, 0);
            target.LocalEulerAngles = progress == 1 ? restAngles : restAngles + tilt * MathF.Sin(MathF.PI * progress);
        }, asLongAs: () => target.IsAlive);
    }

    /// <summary>Starts a hop for an object that rests unrotated at its parent's origin.</summary>
    public void StartInPlace(Component owner, ref Coroutine? handle, Transform target) =>
        Start(owner, ref handle, target, getRestPosition: static () => default, restAngles: default);
}
