using static Mobbi.DoctorDoctor.HeartbeatXRayUI;
using Swallowed = Mobbi.DoctorDoctor.HeartbeatSceneController.Ailment;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the large X-ray view of the patient in the X-ray box.</summary>
static class XRayViewSetup
{
    const float PortraitSize = 1213;

    /// <summary>
    /// Adds the X-ray view, which is initially hidden: a large picture of the patient, and a lens that shows the skeleton and the swallowed
    /// toy.
    /// </summary>
    public static HeartbeatXRayUI AddXRayView(this UiRect canvas)
    {
        var view = canvas.AddChild("X-ray").Add<HeartbeatXRayUI>();
        SetSprites(view);
        var panel = canvas.AddChild("View", new(960, 1380), new(-80, 0));
        view.viewTransform = panel;
        panel.AddPanel("Frame", Palette.Milk, panel.Size + new Vector2(50));
        view.xRayImage = panel.AddPanel("X-ray image", new(0x7FD6EC), panel.Size).AddTapInput();
        view.humanImage = panel.AddPicture("Patient", texture: null, new(PortraitSize));
        AddLens(view, panel);
        view.poofParticles = panel.AddParticleEffect(ParticleEffect.Stars, scale: 1.4f);
        panel.SetShown(false);
        return view;
    }

    static void SetSprites(HeartbeatXRayUI view)
    {
        var childSprites = DDPatientSelector.Children
            .Select(static id => CreateXRaySprites(id, centreY: 1.36f, height: 3.05f, SkeletonArt.ChildSkeleton));
        var adultSprites = DDPatientSelector.Parents.Append(CharacterId.Wennet)
            .Select(static id => CreateXRaySprites(id, centreY: 1.56f, height: 3.5f, SkeletonArt.AdultSkeleton));
        view.xRaySprites = [.. childSprites, .. adultSprites];
        var ailments = Enum.GetValues<Swallowed>().Where(static ailment => ailment != Swallowed.None);
        view.propSprites =
            [.. ailments.Select(static ailment => new PropSprite(ailment, SvgPictures.Render(SwallowedToys.GetToy(ailment))))];
    }

    static void AddLens(HeartbeatXRayUI view, UiRect panel)
    {
        const float GlassSize = 400;
        var lens = panel.AddChild("Lens", new(440));
        var viewer = lens.Add<HeartbeatXRayViewer>();
        view.handHeldViewer = viewer;
        viewer.container = panel;
        var glass = lens.AddChild("Glass", new(GlassSize));
        glass.Add<UiMask>().Radius = GlassSize / 2;
        glass.AddPicture("Screen", texture: null, new(GlassSize)).Colour = new Colour(0x0C3560);
        viewer.xrayPicture = glass.AddChild("Inside");
        view.skeletonImage = viewer.xrayPicture.AddPicture("Skeleton", texture: null, new(PortraitSize));
        view.propImage = viewer.xrayPicture.AddPicture("Swallowed toy", texture: null, new(210));
        lens.AddPicture("Rim", XRayLens.Picture, new(620));
        lens.AddChild("Reach", new(480)).Add<UiImage>(static touchArea =>
        {
            touchArea.Colour = RgbaColour.Clear;
            touchArea.IsLoosePiece = true;
        });
    }

    static XRaySprites CreateXRaySprites(CharacterId id, float centreY, float height, Texture skeleton) =>
        new(id, DoctorCharacters.CreatePortrait(id, Face.Smiling, centreY, height, 640), skeleton);
}
