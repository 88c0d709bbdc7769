using Mobbi.Paths;

namespace Mobbi.HomeDecorating;

/// <summary>Extension method for adding the slide to the bedroom.</summary>
static class SlideSetup
{
    /// <summary>Adds the slide with its colliders, and the positions where figures climb up, slide down and get off.</summary>
    public static HDBEDRSlide AddSlide(this BedroomScene scene)
    {
        var slideObject = scene.Add("Slide", new(3.75f, 0, 1.7f));
        slideObject.AddRenderer(SlideModel.Slide);
        slideObject.WithBoxCollider(new(1.25f, SlideModel.TowerHeight, 1.35f), new(.05f, SlideModel.TowerHeight / 2, 0), isTrigger: true);
        AddChuteColliders(slideObject);
        slideObject.AddTapResponse(sound: "sfx_wood_knock");
        return slideObject.Add<HDBEDRSlide>(component =>
        {
            component.slidePath = slideObject.Add<Interactions.SlidePath>();
            component.slidePath.path = slideObject.AddChild("Slide path")
                .Add<WayPath>(static path => path.points = [.. SlideModel.SlidePath]);
            component.startSlidePoint = scene.AddMarker("Start", SlideModel.SlidePath[0], yaw: -90, slideObject.Transform);
            component.slideFirstStep = scene.AddMarker("First step", SlideModel.StepPosition, yaw: -90, slideObject.Transform);
            component.bottomAttachpoint = scene.AddAttachPoint<AttachPoint>("Foot of the slide", SlideModel.SlideEndPosition, isSeat: false,
                parent: slideObject.Transform);
            component.topAttachpoint = scene.AddAttachPoint<AttachPoint>("Top of the slide", new(.05f, SlideModel.TowerHeight, 0),
                isSeat: false, parent: slideObject.Transform);
        });
    }

    // Adds a flat collider for each section of the slide's chute. Flat, so that touches reach a figure on the slide.
    static void AddChuteColliders(SceneObject slide)
    {
        var path = SlideModel.GetPointsOnChute(sectionCount: 5);
        foreach (var (start, end) in path.Zip(path.Skip(1)))
        {
            float tilt = float.RadiansToDegrees(MathF.Atan2(start.Y - end.Y, start.X - end.X));
            var section = slide.AddChild("Chute", (start + end) / 2, new(0, 0, tilt));
            section.AddTouchArea(new Vector3(Vector3.Distance(start, end), .25f, 1.2f));
        }
    }
}
