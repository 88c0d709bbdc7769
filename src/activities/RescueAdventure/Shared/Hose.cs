namespace Mobbi.RescueAdventure;

/// <summary>Component for a hose with bulges that move towards the nozzle while water is flowing.</summary>
public sealed class Hose : BezierHose
{
    /// <summary>
    /// Number of precomputed frames of the hose's looping bulge animation. In one loop, each bulge moves to the position of the next.
    /// </summary>
    const int FrameCount = 30;

    /// <summary>Number of bulges that move along the hose at the same time.</summary>
    public int gulpsAmount = 5;

    /// <summary>Width of a water bulge, relative to the width of the hose.</summary>
    public float gulpMagnitude = 1.5f;

    /// <summary>Half the length of a water bulge, as a fraction of the length of the hose.</summary>
    public float gulpLength = .1f;

    /// <summary>Time that a bulge of water in the hose takes to reach the position of the next bulge, in seconds.</summary>
    public float gulpInterval = 1;

    /// <summary>Function that returns whether water is flowing through the hose.</summary>
    public Func<bool> isFlowing = null!;

    /// <summary>Curves of the hose's width along its length, one for each frame of the bulge animation.</summary>
    KeyframeCurve[] widths = [];

    LineRenderer line = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        line = this.Require<LineRenderer>();
        widths = [.. Enumerable.Range(0, FrameCount).Select(frame => CreateWidthCurve(frame / (float)FrameCount))];
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        line.WidthCurve = isFlowing() ? widths[(int)(Time.Now / gulpInterval % 1 * FrameCount)] : null;
    }

    /// <summary>Creates the curve of the hose's width along its length.</summary>
    /// <param name="phase">Phase of the bulge animation, from 0 to 1. At 1, each bulge has reached the position of the next.</param>
    KeyframeCurve CreateWidthCurve(float phase)
    {
        List<Keyframe> keys = [];
        for (int gulp = -1; gulp <= gulpsAmount; gulp++)
        {
            float centre = (gulp + phase) / gulpsAmount;
            keys.Add(new(centre - gulpLength, 1));
            keys.Add(new(centre, gulpMagnitude));
            keys.Add(new(centre + gulpLength, 1));
        }
        return new([.. keys]);
    }
}
