using Toybox.Toys.Prizes;

namespace Mobbi.FoodFun;

/// <summary>
/// Star that rises from the order sheet at the end of a cake delivery round. Spins when tapped, and bobs up and down while
/// <see cref="IsWaving"/> is true.
/// </summary>
public sealed class StarCollection : ArrivingStar, IPointerDown
{
    float waveSeconds;

    public bool IsWaving { get; set; }

    public override void SpawnStar(Vector3 startPosition, Vector3 startScale = default)
    {
        waveSeconds = 0;
        star.LocalEulerAngles = default;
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
        Over(.6f, progress => star.LocalEulerAngles = new(0, 0, -360 * Easing.Back.Out(progress)));
    }

    protected override void OnUpdate()
    {
        if (!IsWaving || InTransition) return;
        waveSeconds += Time.Delta;
        star.LocalPosition = new(0, 30 * MathF.Sin(2.5f * waveSeconds), 0);
    }
}
