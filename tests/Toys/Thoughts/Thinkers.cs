using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

/// <summary>Test scene with two thought bubbles: a wish and a dream.</summary>
sealed class Thinkers : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 2, -24));
        Add("Wish", new(-5, 0, 0)).AddThoughtBubble<PictureBubble>().AddLargeCopy<LargeBubble>();
        Add("Dream").AddThoughtBubble<DreamBubble>().dreamImages = [ParticleArt.Ring, ParticleArt.Glow, ParticleArt.Bubble];
    }
}
