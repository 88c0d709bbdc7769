using Mobbi.Interactions;
using Mobbi.Paths;
using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Builds the pets' playground: a slide shaped like a giant dog, and spring riders.</summary>
sealed class Playground(SubScene scene, COIN_SceneController controller)
{
    public void Build()
    {
        var dog = scene.Add(DogSlide.Toy, YardLayout.DogPosition);
        // Only the top of the head can be tapped. The rest of the dog is behind the figures on the slide.
        var touchArea = scene.Add("Dog's head", YardLayout.DogPosition + new Vector3(0, 6.2f, 1)).WithBoxCollider(new(6.4f, 2, 2));
        touchArea.AddTapResponse(sound: "vo_dog_bark").Tapped += () => dog.Transform.PunchRotation(new(0, 0, 3), seconds: .5f, vibrato: 2);
        var slide = AddSlide();
        var playroom = scene.Add<Playroom>();
        controller.Playroom = playroom;
        playroom.Slide = slide;
        var duckRide = AddRide(SpringRiders.Duck, new(-7.4f, 0, .55f));
        var fishRide = AddRide(SpringRiders.Fish, new(5.2f, 0, 1));
        playroom.nonDraggableProps = [slide, duckRide, fishRide];
        playroom.standingPositions =
        [
            scene.AddMarker("Dog slide position", new(2.6f, 0, YardLayout.AisleZ)),
            scene.AddMarker("Tower position", new(-5.6f, 0, YardLayout.AisleZ)),
            scene.AddMarker("Door position", new(7.4f, 0, YardLayout.AisleZ)),
        ];
    }

    PlayroomSlide AddSlide()
    {
        var slide = scene.Add<PlayroomSlide>();
        slide.slideSounds = [SFX.avet_playground_slide];
        slide.bumpSound = SFX.avet_playground_slide_collide;
        slide.promptSound = SFX.rem_mobbi_prompt_01;
        Vector3 footPosition = YardLayout.DogPosition + new Vector3(-3.7f, 0, -3.2f);
        slide.bottomAttachpoint = scene.AddAttachPoint<AttachPoint>("Foot of the slide", footPosition, yaw: 150, isSeat: false);
        slide.topAttachpoint = scene.AddAttachPoint<AttachPoint>("Top of the slide", YardLayout.DogPosition + DogSlide.Top, isSeat: false);
        slide.slideFirstStep = scene.AddMarker("Step", YardLayout.DogPosition + DogSlide.Step);
        slide.startSlidePoint = scene.AddMarker("Slide start point", YardLayout.DogPosition + DogSlide.Curve[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path =
            slide.Add<WayPath>(static path => path.points = [.. DogSlide.Curve.Select(static point => YardLayout.DogPosition + point)]);
        return slide;
    }

    RockingRide AddRide(Toy rider, Vector3 position)
    {
        const float SpringHeight = .9f;
        var ride = scene.Add<RockingRide>(position, rider.Name);
        scene.Add(rider, new(0, SpringHeight, 0), parent: ride.Transform).WithBoxCollider(new(2.8f, 2, 1.6f), new(0, .3f, 0));
        ride.Add<IdleTimerExempt>();
        ride.forwardSound = SFX.avet_playground_single_bump;
        ride.backSound = SFX.avet_playground_single_bump;
        ride.AttachPoint = scene.AddAttachPoint<AttachPoint>("Saddle", position + new Vector3(-.1f, SpringHeight + 1.05f, 0), yaw: 115);
        ride.AttachPoint.Transform.Parent = ride.Transform;
        ride.Add<MobbiTouchInput>().OnTouchOrLenientTap += ride.HandleTouch;
        return ride;
    }
}
