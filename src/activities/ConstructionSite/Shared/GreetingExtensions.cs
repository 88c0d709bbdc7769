namespace Mobbi.ConstructionSite;

/// <summary>Extension methods for greetings by the characters on the construction site.</summary>
static class GreetingExtensions
{
    /// <summary>Makes a character wave at a target.</summary>
    /// <param name="playHiClip">Whether the character also speaks a greeting.</param>
    public static void WaveAt(this Human waver, Transform target, bool playHiClip)
    {
        var clip = waver.hiClip;
        if (!playHiClip) waver.hiClip = null;
        waver.WaveAt(target);
        waver.hiClip = clip;
    }
}
