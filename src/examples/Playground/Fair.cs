using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Examples;

/// <summary>A hundred figures who stroll about and keep out of each other's way: to look at and to measure with.</summary>
sealed class Fair : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 9, -25), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(12, 0, 0));
        Add<Stage>();
        this.Pave(6, -4, 4, (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        Add<WalkArea>().Outline = [new(-16, -8), new(16, -8), new(16, 13), new(-16, 13)];
        Toy[] folk = [.. Folk.All.Select(Toy.Person)];
        for (int i = 0; i < 100; i++)
        {
            var person = Add(folk[i % folk.Length], new((i % 10 - 4.5f) * 2.8f, 0, (i / 10 - 3.5f) * 2.2f), i * 137);
            person.With<NavmeshAiAgent>();
            person.WithFigure<MobbiTottle>();
            person.With<Restless>();
        }
    }
}
