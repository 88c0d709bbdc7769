using Mobbi.Interactions;
using Mobbi.Paths;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the play corner to the waiting room.</summary>
static class PlayroomSetup
{
    /// <summary>Adds a rug, a rocking horse and a slide, and registers the toys for the kids to play with.</summary>
    public static void AddPlayroom(this WaitingRoomScene scene, WR_SceneController room)
    {
        scene.Add(Toy.RoundRug(Palette.Leaf, Palette.Lime, radius: 3), new(.4f, -.04f, .6f));
        var horse = AddRockingHorse(scene);
        room.rockingHorse = horse;
        var slide = AddSlide(scene);
        var playroom = scene.Add<Playroom>();
        room.Playroom = playroom;
        playroom.nonDraggableProps = [horse, slide];
        playroom.Slide = slide;
        playroom.standingPositions = [scene.AddMarker("Watching position", new(1.7f, 0, WaitingRoomScene.AisleZ))];
    }

    static RockingRide AddRockingHorse(WaitingRoomScene scene)
    {
        const float PivotHeight = .5f;
        Vector3 position = new(-1.5f, 0, .5f);
        var horse = scene.Add<RockingRide>(position.Add(y: PivotHeight), name: "Rocking horse");
        horse.forwardSound = WR_SceneController.AudioId.RockingHorseRight;
        horse.backSound = WR_SceneController.AudioId.RockingHorseLeft;
        scene.Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -PivotHeight, 0), yaw: 100, parent: horse.Transform);
        horse.AttachPoint = scene.AddAttachPoint<AttachPoint>("Saddle", position.Add(y: 1.78f), yaw: 125);
        horse.AttachPoint.Transform.Parent = horse.Transform;
        horse.Add<MobbiTouchInput>().OnTouchOrLenientTap += horse.HandleTouch;
        return horse;
    }

    static PlayroomSlide AddSlide(WaitingRoomScene scene)
    {
        var model = scene.AddModel("Slide", ElephantSlide.Draw);
        model.WithBoxCollider(new(3.8f, 2.7f, 2), ElephantSlide.Top with { Y = 1.4f });
        model.WithBoxCollider(new(1.6f, 1.6f, 1.4f), new(3.6f, .8f, 1.4f));
        // The ears and the step.
        model.AddTouchArea(new(6.6f, 2.7f, .2f), new(4, 2, 3.7f));
        model.AddTouchArea(new(1.6f, 1.2f, 1.6f), new(1.5f, .6f, 2.8f));
        model.AddTapResponse(sound: "vo_elephant");
        var slide = scene.Add<PlayroomSlide>();
        slide.slideSounds = [WR_SceneController.AudioId.Slide, WR_SceneController.AudioId.KidWee];
        slide.bumpSound = WR_SceneController.AudioId.KidDoink;
        slide.promptSound = WR_SceneController.AudioId.Prompt;
        slide.bottomAttachpoint = scene.AddAttachPoint<AttachPoint>("Foot of the slide", new(.9f, 0, 1.6f), yaw: 160, isSeat: false);
        slide.topAttachpoint = scene.AddAttachPoint<AttachPoint>("Top of the slide", ElephantSlide.Top, isSeat: false);
        slide.slideFirstStep = scene.AddMarker("Step", ElephantSlide.Step);
        slide.startSlidePoint = scene.AddMarker("Slide start point", ElephantSlide.Chute[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path = slide.Add<WayPath>(static path => path.points = ElephantSlide.Chute);
        return slide;
    }
}
