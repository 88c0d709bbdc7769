using Toybox.Toys.Prizes;

namespace Mobbi.FoodFun;

/// <summary>A star that the order sheet lets out. It spins when it is tapped, and bobs while all of them wave.</summary>
public sealed class StarCollection : ArrivingStar, IPointerDown
{
    float waveSeconds;

    public bool IsWaving { get; set; }

    public override void SpawnStar(Vector3 startPosition, Vector3 startScale = default)
    {
        waveSeconds = 0;
        star.LocalAngles = default;
        base.SpawnStar(startPosition, startScale);
    }

    public override void Hide()
    {
        IsWaving = false;
        base.Hide();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (InTransition) return;
        Sound.Restart("sfx_sparkle");
        Over(.6f, progress => star.LocalAngles = new(0, 0, -360 * Easing.Back.Out(progress)));
    }

    protected override void OnUpdate()
    {
        if (IsWaving && !InTransition) star.LocalPosition = new(0, 30 * MathF.Sin(2.5f * (waveSeconds += Time.Delta)), 0);
    }
}
