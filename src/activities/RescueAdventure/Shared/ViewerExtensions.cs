namespace Mobbi.RescueAdventure;

/// <summary>Extension methods that make characters look at the player, or wave.</summary>
static class ViewerExtensions
{
    /// <summary>Makes the character look at the player for a while, instead of at its current look target.</summary>
    /// <param name="seconds">Duration of the look, in seconds.</param>
    public static void LookAtViewer(this Animal animal, float seconds)
    {
        if (Camera.Main is { } camera) animal.SetTemporaryObjectOfInterest(camera.Transform, seconds, overrideCurrent: true);
    }

    /// <summary>Makes the character wave at the player.</summary>
    public static void WaveAtViewer(this Human human)
    {
        if (Camera.Main is { } camera) human.WaveAt(camera.Transform);
    }
}
