namespace Mobbi.ConstructionSite;

static class Greetings
{
    /// <summary>A wave that may go without the greeting's sound.</summary>
    public static void WaveAt(this Human waver, Transform target, bool playHiClip)
    {
        var hello = waver.hiClip;
        if (!playHiClip) waver.hiClip = null;
        waver.WaveAt(target);
        waver.hiClip = hello;
    }
}
