namespace Mobbi.ConstructionSite;

/// <summary>Greetings of the figures on the construction site.</summary>
static class Greetings
{
    /// <summary>Makes a figure wave at a target, with or without the sound of a greeting.</summary>
    public static void WaveAt(this Human waver, Transform target, bool playHiClip)
    {
        var clip = waver.hiClip;
        if (!playHiClip) waver.hiClip = null;
        waver.WaveAt(target);
        waver.hiClip = clip;
    }
}
