namespace Mobbi.RescueAdventure;

/// <summary>Hose with bulges that travel towards the nozzle while water is flowing.</summary>
public sealed class Hose : BezierHose
{
    /// <summary>
    /// Number of precomputed frames in the looping bulge animation. In one loop, each bulge moves to the position of the next.
    /// </summary>
    const int FrameCount = 30;

    /// <summary>Number of bulges in the hose at the same time.</summary>
    public int gulpsAmount = 5;

    /// <summary>Width of a bulge, as a multiple of the hose's normal width.</summary>
    public float gulpMagnitude = 1.5f;

    /// <summary>Half the length of a bulge, as a fraction of the hose's length.</summary>
    public float gulpLength = .1f;

    /// <summary>Time that a bulge takes to reach the position of the next one, in seconds.</summary>
    public float gulpInterval = 1;

    /// <summary>Returns whether water is flowing through the hose. Called every frame.</summary>
    public Func<bool> isFlowing = null!;

    /// <summary>Width curves along the hose, one for each frame of the bulge animation.</summary>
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

    /// <summary>Creates the width curve along the hose for one frame of the bulge animation.</summary>
    /// <param name="phase">Animation phase, from 0 to 1. At 1, each bulge has reached the position of the next.</param>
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
