namespace Toybox.Examples;

static class Bursts
{
    /// <summary>Lets something spray once, and clears it away.</summary>
    public static void Burst(this Component by, Spray spray, Vector3 at, float scale = 1)
    {
        var thing = spray.Make(at: at);
        thing.Transform.LocalScale = new(scale);
        thing.Get<ParticleSystem>()!.Play();
        by.CallAfter(4, thing.Destroy);
    }
}
