namespace Mobbi.RescueAdventure;

static class ViewerExtensions
{
    /// <summary>Looks at the child, whatever else is interesting.</summary>
    public static void LookAtViewer(this Animal animal, float seconds)
    {
        if (Camera.Main is { } camera) animal.SetTemporaryObjectOfInterest(camera.Transform, seconds, true);
    }

    public static void WaveAtViewer(this Human human)
    {
        if (Camera.Main is { } camera) human.WaveAt(camera.Transform);
    }
}
