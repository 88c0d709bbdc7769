namespace Mobbi.SpaceExplorers;

/// <summary>Lies on a geyser until that blows it over to the next one.</summary>
public sealed class Boulder : Component, IPointerClick
{
    /// <summary>Units a second, to the side.</summary>
    const float LaunchSpeed = 5;

    const float ArcHeight = 2;
    const float SpinSpeed = 260;

    /// <summary>What is seen of it, and turns.</summary>
    public Transform model = null!;

    /// <summary>The one that it lies on.</summary>
    public Geyser? CurrentGeyser { get; set; }

    public bool IsMoving { get; private set; }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => CurrentGeyser?.OnPointerClick(pointer);

    public void LaunchTo(Vector3 target) => Run(Fly(target));

    protected override void OnEnabled()
    {
        IsMoving = false;
        Run(Wobble());
    }

    IEnumerator<Wait> Fly(Vector3 target)
    {
        IsMoving = true;
        Sound.Fire("Boulder_Bounce", Transform);
        var start = Transform.LocalPosition;
        float way = target.X - start.X;
        yield return Over(MathF.Abs(way) / LaunchSpeed, progress =>
        {
            Transform.LocalPosition = Curves.Throw(start, target, ArcHeight, progress);
            model.Rotate(z: -MathF.Sign(way) * SpinSpeed * Time.Delta);
        });
        IsMoving = false;
        Sound.Fire("Boulder_OnTap", Transform);
    }

    // Something below it wants out.
    IEnumerator<Wait> Wobble()
    {
        for (;; )
        {
            yield return Wait.Seconds(Chance.Range(4, 6));
            if (!IsMoving) yield return Wait.For(model.JumpLocalTo(default, .12f, .3f, 2));
        }
    }
}
