using Mobbi.Paths;

namespace Mobbi.SoundsOfSummer;

/// <summary>Slide at the edge of the pool.</summary>
sealed class PoolSlide(SubScene scene)
{
    /// <summary>Adds the slide to the scene, and returns it.</summary>
    public SOSUSUNSSlide Build()
    {
        const float TouchHeight = 2.8f;
        const float TouchWidth = 1.7f;
        var toy = scene.Add(Toy.Slide(Palette.Milk, new(0xFFC83D), new(0xFF6FB0)), new(3.1f, 0, 7.2f), yaw: 90, scale: 1.4f);
        Vector3[] chute = [new(.3f, 2.95f, 0), new(2.2f, 2.8f, 0), new(3.6f, .6f, 0), new(6.1f, .6f, 0)];
        var slide = toy.Add<SOSUSUNSSlide>(newSlide =>
        {
            newSlide.slidePath = toy.Add<Interactions.SlidePath>();
            newSlide.slidePath.path = toy.AddChild("Slide path", new(0, .05f, 0)).Add<WayPath>(path => path.points = [.. chute]);
            newSlide.startSlidePoint = toy.AddChild("Start", chute[0], new(0, 90, 0)).Transform;
            newSlide.slideFirstStep = toy.AddChild("First step", new(-2, 1.2f, 0), new(0, 90, 0)).Transform;
            newSlide.bottomAttachpoint =
                scene.AddAttachPoint<AttachPoint>("Foot", new(-3, 0, 0), yaw: 90, isSeat: false, parent: toy.Transform);
            newSlide.topAttachpoint = toy.AddAttachPoints(SocketKind.Stand)[0];
        });
        // The collider covers neither the figure at the top nor the flower next to the slide.
        var collider = toy.Require<BoxCollider>();
        collider.Size = collider.Size with { Y = TouchHeight, Z = TouchWidth };
        collider.Centre = collider.Centre with { Y = TouchHeight / 2 };
        toy.AddTapResponse(sound: "sfx_wood_knock");
        return slide;
    }
}
