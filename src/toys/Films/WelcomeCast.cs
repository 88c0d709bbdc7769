namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Characters of the welcome video. When the camera moves on after the swipe, they run to a pond.</summary>
/// <param name="pondX">X coordinate of the meeting point beside the pond.</param>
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

    // The child hops and celebrates when parts are added to the tower, laughs at the dog, and waves at the pond.
    static TimelineActor AddChild(Scene scene) => new(scene.Add(Toy.Person(Characters.Leo)),
        (0, FigureClips.Idling),
        (BrickCheer, JumpingClips.Hopping),
        (BrickStart + 2.5f, FigureClips.Idling),
        (RoofCheer, ReactionClips.Celebrating),
        (RoofStart + 3.5f, FigureClips.Idling),
        (TapStart + .8f, ReactionClips.Laughing),
        (ChildRunStart, WalkingClips.Running),
        (SwipeStart + 3.6f, WavingClips.Waving.RepeatEvery(1.9f, FigureClips.Idling)));

    // The dog dances when it is tapped, and again at the pond.
    static TimelineActor AddDog(Scene scene) => new(scene.Add(Toy.Animal("dog")),
        (0, AnimalClips.Idle),
        (RoofStart + 1.8f, AnimalGaits.Hop),
        (RoofStart + 2.4f, AnimalClips.Idle),
        (TapStart + .4f, AnimalGaits.Hop),
        (TapStart + 1, AnimalClips.Dancing),
        (TapStart + 2.6f, AnimalClips.Idle),
        (DogRunStart, AnimalGaits.Gallop),
        (DogRunEnd, AnimalGaits.Hop),
        (SwipeStart + 4.5f, AnimalClips.Dancing),
        (SwipeStart + 6.4f, AnimalClips.Idle));

    /// <summary>Moves a character to the pond, and then turns it to the camera.</summary>
    /// <param name="time">Current time in the video, in seconds.</param>
    static void MoveToPond(TimelineActor actor, float time, Vector3 from, Vector3 to, float startTime, float endTime)
    {
        float progress = Math.Clamp((time - startTime) / (endTime - startTime), 0, 1);
        float yaw = InterpolateKeys(time, (startTime - .2f, 195), (startTime, 100), (endTime - .1f, 100), (endTime + .2f, 170));
        actor.Transform.LocalPosition = Vector3.Lerp(from, to, progress);
        actor.Transform.LocalEulerAngles = new(0, yaw, 0);
        actor.ShowAt(time);
    }
}
