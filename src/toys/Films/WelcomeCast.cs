namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Characters of the welcome video. When the camera moves on after the swipe, they run to a pond.</summary>
/// <param name="pondX">X coordinate of the meeting point beside the pond.</param>
sealed class WelcomeCast(Scene scene, float pondX)
{
    readonly TimelineActor child = new(scene.Add(Toy.Person(Characters.Leo)),
        (0, FigureClips.Idling),
        (FirstBrick + 1.7f, JumpingClips.Hopping),
        (FirstBrick + 2.5f, FigureClips.Idling),
        (Roof + 1.7f, ReactionClips.Celebrating),
        (Roof + 3.5f, FigureClips.Idling),
        (Tap + .8f, ReactionClips.Laughing),
        (Swipe + 1, WalkingClips.Running),
        (Swipe + 3.6f, WavingClips.Waving.RepeatEvery(1.9f, FigureClips.Idling)));

    readonly TimelineActor dog = new(scene.Add(Toy.Animal("dog")),
        (0, AnimalClips.Idle),
        (Roof + 1.8f, AnimalGaits.Hop),
        (Roof + 2.4f, AnimalClips.Idle),
        (Tap + .4f, AnimalGaits.Hop),
        (Tap + 1, AnimalClips.Dancing),
        (Tap + 2.6f, AnimalClips.Idle),
        (Swipe + .9f, AnimalGaits.Gallop),
        (Swipe + 3.9f, AnimalGaits.Hop),
        (Swipe + 4.5f, AnimalClips.Dancing),
        (Swipe + 6.4f, AnimalClips.Idle));

    readonly DuckPond pond = new(scene, new(pondX + 3.4f, 0, -2.6f));
    readonly FarmerOnTractor farmer = new(scene, pondX);

    public Transform Dog => dog.Transform;

    public void ShowAt(float time)
    {
        MoveToPond(child, time, from: new(1.6f, 0, .6f), to: new(pondX - 4.8f, 0, -1), startTime: Swipe + 1, endTime: Swipe + 3.7f);
        MoveToPond(dog, time, from: new(5, 0, -.6f), to: new(pondX - 2.6f, 0, -2.4f), startTime: Swipe + .9f, endTime: Swipe + 3.9f);
        farmer.ShowAt(time);
        pond.ShowAt(time);
    }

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
