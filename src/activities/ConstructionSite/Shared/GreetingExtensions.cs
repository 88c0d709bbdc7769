namespace Mobbi.ConstructionSite;

/// <summary>Extension methods that make the figures on the construction site greet the player.</summary>
static class GreetingExtensions
{
    /// <summary>Makes a figure wave at a target.</summary>
    /// <param name="playHiClip">Whether the figure also speaks a greeting.</param>
    public static void WaveAt(this Human waver, Transform target, bool playHiClip)
    {
        var clip = waver.hiClip;
        if (!playHiClip) waver.hiClip = null;
        waver.WaveAt(target);
        waver.hiClip = clip;
    }
}
