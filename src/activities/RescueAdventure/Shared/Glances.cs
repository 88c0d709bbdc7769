namespace Mobbi.RescueAdventure;

static class Glances
{
    /// <summary>Looks at the child, whatever else is interesting.</summary>
    public static void LookAtViewer(this Animal who, float seconds)
    {
        if (Camera.Main is { } eye) who.SetTemporaryObjectOfInterest(eye.Transform, seconds, true);
    }

    public static void WaveAtViewer(this Human who)
    {
        if (Camera.Main is { } eye) who.WaveAt(eye.Transform);
    }
}
