namespace Toybox.Examples;

/// <summary>A hundred figures who walk about on a meadow, to look at and to measure with.</summary>
sealed class Crowd : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 9, -25), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(12, 0, 0));
        Add<Stage>();
        this.Pave(6, -4, 4, (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        Toy[] folk = [.. Folk.All.Select(Toy.Person)];
        for (int i = 0; i < 100; i++)
        {
            var who = Add(folk[i % folk.Length], new((i % 10 - 4.5f) * 2.8f, 0, (i / 10 - 3.5f) * 2.2f), i * 137);
            who.With<Stroll>(stroll => stroll.pace = i % 9 == 0 ? 2.5f : .8f + i % 5 * .1f);
        }
    }
}
