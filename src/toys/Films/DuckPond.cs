namespace Toybox.Toys.Films;

/// <summary>Pond in the welcome video, with a duck swimming ahead of two ducklings.</summary>
sealed class DuckPond
{
    readonly Vector3 position;
    readonly TimelineActor mother;
    readonly TimelineActor firstDuckling;
    readonly TimelineActor secondDuckling;

    public DuckPond(Scene scene, Vector3 position)
    {
        this.position = position;
        scene.Add(Toy.Pond(), position);
        mother = AddDuck(scene, danceDelay: 0, scale: 1);
        firstDuckling = AddDuck(scene, danceDelay: .2f, scale: .65f);
        secondDuckling = AddDuck(scene, danceDelay: .4f, scale: .65f);
    }

    public void ShowAt(float time)
    {
        float swumDistance = time * .12f;
        ShowDuck(mother, time, swumDistance, height: -.22f);
        ShowDuck(firstDuckling, time, swumDistance - 1.5f, height: -.14f);
        ShowDuck(secondDuckling, time, swumDistance - 2.5f, height: -.14f);
    }

    void ShowDuck(TimelineActor duck, float time, float distance, float height)
    {
        duck.Transform.LocalPosition = position + new Vector3(distance, height, .2f * MathF.Sin(distance * 2));
        duck.Transform.LocalEulerAngles = new(0, 110, 0);
        duck.ShowAt(time);
    }

    static TimelineActor AddDuck(Scene scene, float danceDelay, float scale) => new(scene.Add(Toy.Animal("duck"), scale: scale),
        (0, AnimalClips.Idle),
        (WelcomeTimes.DuckDanceStart + danceDelay, AnimalClips.Dancing));
}
