namespace Toybox.Examples;

/// <summary>Stress test with 100 figures that walk around a meadow.</summary>
sealed class Crowd : SubScene
{
    protected override void Build()
    {
        LookFrom(new(0, 9, -25), new(0, 3.7f, 0));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        for (int i = 0; i < 100; i++)
        {
            var sceneObject = Add(Toy.Person(Characters.All[i % Characters.All.Count]),
                new((i % 10 - 4.5f) * 2.8f, 0, (i / 10 - 3.5f) * 2.2f), i * 137);
            sceneObject.Add<Stroll>().pace = i % 9 == 0 ? 2.5f : .8f + i % 5 * .1f;
        }
    }
}
