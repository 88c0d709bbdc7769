using Mobbi;

namespace Toybox.Examples;

/// <summary>Waves when tapped. Whoever carries it finds a bench, a bucket to stand on and a saddle.</summary>
public sealed class Rider : Human
{
    public override void OnTap(PointerEvent eventData)
    {
        Sound.Play("Hello_Generic", Transform);
        WaveAt(Camera.Main!.Transform);
    }
}
