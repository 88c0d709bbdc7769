namespace Mobbi.RescueAdventure;

/// <summary>A hose that gulps while water flows through it.</summary>
public sealed class Hose : BezierHose
{
    /// <summary>So many bulges travel along it, that much thicker, each over such a share of its length on both sides.</summary>
    const int Gulps = 5;
    const float Magnitude = 1.5f, Length = .1f;

    /// <summary>Seconds in which a bulge takes the place of the next one, and the pictures of that.</summary>
    const float Interval = 1;
    const int Phases = 30;

    static readonly KeyCurve[] widths = [.. Enumerable.Range(0, Phases).Select(static phase => new KeyCurve(
    [
        .. from gulp in Enumerable.Range(-1, Gulps + 2)
           let middle = (gulp + phase / (float)Phases) / Gulps
           from key in new[] { new CurveKey(middle - Length, 1), new CurveKey(middle, Magnitude), new CurveKey(middle + Length, 1) }
           select key,
    ]))];

    public WaterSquirter waterSquirter = null!;

    LineRenderer line = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        line = this.The<LineRenderer>();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        line.WidthCurve = waterSquirter.IsSquirting ? widths[(int)(Time.Now / Interval % 1 * Phases)] : null;
    }
}
