namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Characters of the welcome video. After the swipe, the kid and the dog run to a pond.</summary>
/// <param name="pondX">X position of the meeting point beside the pond.</param>
sealed class WelcomeCast(Scene scene, float pondX)
{
    const float ChildRunStart = SwipeStart + 1;
    const float ChildRunEnd = SwipeStart + 3.7f;
    const float DogRunStart = SwipeStart + .9f;
    const float DogRunEnd = SwipeStart + 3.9f;

    readonly TimelineActor child = AddChild(scene);
    readonly TimelineActor dog = AddDog(scene);
    readonly DuckPond pond = new(scene, new(pondX + 3.4f, 0, -2.6f));
    readonly FarmerOnTractor farmer = new(scene, pondX);

    public Transform Dog => dog.Transform;

    public void ShowAt(float time)
    {
        MoveToPond(child, time, from: new(1.6f, 0, .6f), to: new(pondX - 4.8f, 0, -1), ChildRunStart, ChildRunEnd);
        MoveToPond(dog, time, from: new(5, 0, -.6f), to: new(pondX - 2.6f, 0, -2.4f), DogRunStart, DogRunEnd);
        farmer.ShowAt(time);
        pond.ShowAt(time);
    }

    // Adds the child, who hops and celebrates when parts are added to the tower, laughs at the dog, and waves at the pond.
    static TimelineActor AddChild(Scene scene)
    {
        const float BrickCheerEnd = BrickStart + 2.5f, RoofCheerEnd = RoofStart + 3.5f;
        const float LaughStart = TapStart + .8f;
        const float WaveStart = SwipeStart + 3.6f, WaveInterval = 1.9f;
        return new(scene.Add(Toy.Person(Characters.Leo)),
            (0, FigureClips.Idling),
            (BrickCheer, JumpingClips.Hopping),
            (BrickCheerEnd, FigureClips.Idling),
            (RoofCheer, ReactionClips.Celebrating),
            (RoofCheerEnd, FigureClips.Idling),
            (LaughStart, ReactionClips.Laughing),
            (ChildRunStart, WalkingClips.Running),
            (WaveStart, WavingClips.Waving.RepeatEvery(WaveInterval, FigureClips.Idling)));
    }

    // Adds the dog, which dances when it is tapped, and again at the pond.
    static TimelineActor AddDog(Scene scene)
    {
        const float RoofHopStart = RoofStart + 1.8f, RoofHopEnd = RoofStart + 2.4f;
        const float TapHopStart = TapStart + .4f, TapDanceStart = TapStart + 1, TapDanceEnd = TapStart + 2.6f;
        const float PondDanceStart = SwipeStart + 4.5f, PondDanceEnd = SwipeStart + 6.4f;
        return new(scene.Add(Toy.Animal("dog")),
            (0, AnimalClips.Idle),
            (RoofHopStart, AnimalGaits.Hop),
            (RoofHopEnd, AnimalClips.Idle),
            (TapHopStart, AnimalGaits.Hop),
            (TapDanceStart, AnimalClips.Dancing),
            (TapDanceEnd, AnimalClips.Idle),
            (DogRunStart, AnimalGaits.Gallop),
            (DogRunEnd, AnimalGaits.Hop),
            (PondDanceStart, AnimalClips.Dancing),
            (PondDanceEnd, AnimalClips.Idle));
    }

    /// <summary>Moves a character to the pond and then turns it to the camera.</summary>
    /// <param name="time">Playback time of the video, in seconds.</param>
    static void MoveToPond(TimelineActor actor, float time, Vector3 from, Vector3 to, float startTime, float endTime)
    {
        const float TowerYaw = 195, PondYaw = 100, CameraYaw = 170;
        float progress = Math.Clamp((time - startTime) / (endTime - startTime), 0, 1);
        float yaw = InterpolateKeys(time,
            (startTime - .2f, TowerYaw), (startTime, PondYaw), (endTime - .1f, PondYaw), (endTime + .2f, CameraYaw));
        actor.Transform.LocalPosition = Vector3.Lerp(from, to, progress);
        actor.Transform.LocalEulerAngles = new(0, yaw, 0);
        actor.ShowAt(time);
    }
}
