using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Animation that slides the drawer of a <see cref="TappableEffect"/> open along its local z axis, and shut again.</summary>
/// <param name="furniture">Furniture whose settings define the movement.</param>
/// <param name="drawer">Transform of the drawer, in its closed position.</param>
sealed class DrawerSlide(TappableEffect furniture, Transform drawer)
{
    /// <summary>Duration of opening or closing the drawer, as a fraction of <see cref="TappableEffect.restartVFXTime"/>.</summary>
    const float SlideFraction = .4f;

    readonly float closedZ = drawer.LocalPosition.Z;
    Coroutine? sliding;

    public bool IsRunning => sliding is { IsRunning: true };

    /// <summary>Slides the drawer open from its current position, and shut again after a pause.</summary>
    public void Start()
    {
        if (drawer.IsAlive()) furniture.Restart(ref sliding, OpenAndClose());
    }

    /// <summary>Closes the drawer immediately, without an animation.</summary>
    public void Reset()
    {
        if (drawer.IsAlive()) SetZ(closedZ);
    }

    IEnumerator<Wait> OpenAndClose()
    {
        Sound.Play(furniture.openSound, furniture.Transform);
        yield return MoveTo(furniture.maxOpenZ);
        yield return Wait.Seconds(furniture.waitOpenTime);
        Sound.Play(furniture.closeSound, furniture.Transform);
        yield return MoveTo(closedZ);
    }

    Wait MoveTo(float endZ)
    {
        float startZ = drawer.LocalPosition.Z;
        return furniture.Over(SlideFraction * furniture.restartVFXTime,
            progress => SetZ(Blend.Lerp(startZ, endZ, Easing.Quadratic.Out(progress))));
    }

    void SetZ(float z) => drawer.LocalPosition = drawer.LocalPosition with { Z = z };
}
