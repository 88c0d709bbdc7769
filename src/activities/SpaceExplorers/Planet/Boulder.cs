namespace Mobbi.SpaceExplorers;

/// <summary>Boulder on a geyser. When tapped, the geyser blows it over to a free one.</summary>
public sealed class Boulder : Component, IPointerClick
{
    /// <summary>Horizontal speed of the airborne boulder, in units per second.</summary>
    const float LaunchSpeed = 5;

    const float ArcHeight = 2;

    /// <summary>Rotation speed of the airborne boulder, in degrees per second.</summary>
    const float SpinSpeed = 260;

    /// <summary>Visual part of the boulder, which spins while airborne.</summary>
    public Transform model = null!;

    /// <summary>Geyser that the boulder is resting on or flying to, or null.</summary>
    public Geyser? CurrentGeyser { get; set; }

    public bool IsMoving { get; private set; }

    protected override void OnEnabled()
    {
        IsMoving = false;
        RunCoroutine(HopWhileResting());
    }

    /// <summary>Coroutine that makes the boulder hop every few seconds, as if pushed up by pressure in the geyser.</summary>
    IEnumerator<Wait> HopWhileResting()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 6));
            if (!IsMoving) yield return Wait.For(model.JumpLocalTo(default, height: .12f, seconds: .3f, count: 2));
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => CurrentGeyser?.OnPointerClick(pointer);

    public void LaunchTo(Vector3 target) => RunCoroutine(Fly(target));

    IEnumerator<Wait> Fly(Vector3 target)
    {
        IsMoving = true;
        Sound.RaiseEvent("Boulder_Bounce", Transform);
        var start = Transform.LocalPosition;
        float offsetX = target.X - start.X;
        yield return Over(MathF.Abs(offsetX) / LaunchSpeed, progress =>
        {
            Transform.LocalPosition = Curves.GetThrowPosition(start, target, ArcHeight, progress);
            model.Rotate(z: -MathF.Sign(offsetX) * SpinSpeed * Time.Delta);
        });
        IsMoving = false;
        Sound.RaiseEvent("Boulder_OnTap", Transform);
    }
}
