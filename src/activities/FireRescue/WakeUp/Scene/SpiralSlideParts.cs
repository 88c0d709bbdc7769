using Mobbi.Paths;
using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>Builds the spiral slide between the two floors of the fire station.</summary>
static class SpiralSlideParts
{
    static readonly Vector3 slideMiddle = new(4.05f, 0, 2.06f);

    static readonly Vector3 slideTop = new(3.45f, UpperFloorY, 3.9f);

    public static FireRescueSlide AddSlide(this SubScene scene)
    {
        var slide = scene.Add<FireRescueSlide>(name: "Slide");
        slide.path = slide.Add<WayPath>();
        slide.path.points = SpiralSlide.CreatePath(slideMiddle, radius: .85f, UpperFloorY, endHeight: .3f, quarters: 6);
        slide.path.modes = [.. Enumerable.Repeat(WayPath.PathControlPointMode.Free, slide.path.SegmentCount + 1)];
        slide.startSlidePoint = scene.AddMarker("Slide start point", slide.path.GetPoint(0));
        var chute = scene.Add("Chute", slideMiddle, parent: slide.Transform).WithModel(SpiralSlide.CreateModel(slide.path, slideMiddle));
        chute.AddTouchArea(new(.7f, UpperFloorY + 1.2f, .7f), new(0, UpperFloorY / 2 + .6f, 0));
        // The collider only covers the back of the slide, so that the player can still touch figures on it.
        chute.AddTouchArea(new(2.6f, UpperFloorY, 1), new(0, UpperFloorY / 2, .5f));
        chute.AddTapResponse();
        return slide;
    }

    /// <summary>
    /// Adds the attach point at the top of the slide, where figures start to slide down. As a part of the slide, it also takes figures that
    /// are dropped onto the chute.
    /// </summary>
    public static AttachPoint AddSlideTop(this SubScene scene, FireRescueSlide slide) =>
        scene.AddMarker("Top of the slide", slideTop, parent: slide.Transform).Add<AttachPoint>();
}
