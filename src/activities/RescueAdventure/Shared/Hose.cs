namespace Mobbi.RescueAdventure;

/// <summary>A hose that gulps while water flows through it: bulges travel from where it is fixed to the nozzle.</summary>
public sealed class Hose : BezierHose
{
    /// <summary>Pictures of the way from one bulge to the next.</summary>
    const int FrameCount = 30;

    /// <summary>How many bulges there are at once, how much thicker they are, and over which share of the hose to both sides.</summary>
    public int gulpsAmount = 5;
    public float gulpMagnitude = 1.5f;
    public float gulpLength = .1f;

    /// <summary>Seconds in which a bulge takes the place of the next one.</summary>
    public float gulpInterval = 1;

    public Func<bool> isFlowing = null!;

    KeyCurve[] widths = [];
    LineRenderer line = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        line = this.Require<LineRenderer>();
        widths = [.. Enumerable.Range(0, FrameCount).Select(phase => new KeyCurve(
        [
            .. from gulp in Enumerable.Range(-1, gulpsAmount + 2)
               let middle = (gulp + phase / (float)FrameCount) / gulpsAmount
               from key in new Keyframe[] { new(middle - gulpLength, 1), new(middle, gulpMagnitude), new(middle + gulpLength, 1) }
               select key,
        ]))];
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        line.WidthCurve = isFlowing() ? widths[(int)(Time.Now / gulpInterval % 1 * FrameCount)] : null;
    }
}
