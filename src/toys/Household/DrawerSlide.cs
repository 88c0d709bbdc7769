using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Slides the drawer of a <see cref="TappableEffect"/> out along its local z axis, and back again.</summary>
/// <param name="furniture">Furniture with the settings of the movement.</param>
/// <param name="drawer">Transform of the drawer, which is closed at first.</param>
sealed class DrawerSlide(TappableEffect furniture, Transform drawer)
{
    /// <summary>Duration of opening the drawer, and of closing it, as a fraction of the duration of the particle effects.</summary>
    const float SlideFraction = .4f;

    readonly float closedZ = drawer.LocalPosition.Z;
    Coroutine? sliding;

    public bool IsRunning => sliding is { IsRunning: true };

    /// <summary>Opens the drawer from its current position. It closes again automatically.</summary>
    public void Start()
    {
        if (drawer.IsAlive()) furniture.Restart(ref sliding, OpenAndClose());
    }

    /// <summary>Moves the drawer to its closed position at once.</summary>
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
