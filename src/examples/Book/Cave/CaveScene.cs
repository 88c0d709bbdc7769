using Mobbi;

namespace Toybox.Examples;

/// <summary>A cave that is five pictures deep. The camera, and with it light and shadows, follow a submarine down to a treasure.</summary>
sealed class CaveScene : SubScene
{
    static readonly Colour[] rock = [new(0x8C7CC8), new(0x7474C0), new(0x9C84C4)], lights = [new(0xFF88D8), new(0x70E0FF)];

    protected override void Build()
    {
        Stage.Mood = Moods.OpenSea;
        Data.musicLoop = Sound.Clip("mus_sea_loop");
        Add(new SeaBackdrop { Ground = Pattern.Sand(new(0xA898D0)), Reef = Skyline.Reef(new(0x8060C0), new(0x504098)) },
            new(0, Shaft.Floor, 0));
        Add(new Walling(Pattern.Rock(new(0x6460B0))) { Wide = 100, High = -Shaft.Floor, HasSkirting = false }, new(0, Shaft.Floor, 13));
        AddWalls();
        AddMouth();

        var cave = AddController<CaveController>();
        cave.stage = Stage;
        cave.submarine = Add(Toy.Submarine(), Shaft.At(Shaft.Top), 110, .9f, name: "Submarine").With<Submarine>();
        cave.hosts = [cave.submarine];
        cave.submarine.Object.Child("Lamp", new(2.5f, 2, 2)).With<Glow>(static lamp => lamp.Radius = 0).Reach = 11;
        Add(Spray.Bubbles, new(0, 1.5f, -2.5f), scale: .6f, parent: cave.submarine.Transform);
        Add(Toy.Person(Folk.Diver), parent: cave.submarine.GetBelow<SpotMark>()!.Transform).Get<Animator>()!.SetBool("IsSitting", true);
        for (float y = 1; y > Shaft.Floor + 8; y -= 7) cave.coins.Add(Add(Toy.Coin(), Shaft.At(y), scale: 1.8f));
        cave.chest = Add(Toy.TreasureChest(), new(3.5f, Shaft.Floor, 3), 10, 1.6f);
    }

    void AddMouth()
    {
        foreach (float x in (float[])[-14, -9, -5, 14, 18])
            Add(Toy.Boulder(rock[0], (int)MathF.Abs(x) % 3), new(x, -1.5f, 8), x * 40, 1.7f).With<SwipeSurface>();
        Add(Toy.BranchCoral(), new(-9, 1.4f, 7), scale: 1.4f).Answers("bubble_pop");
        Add(Toy.TubeCoral(), new(-5, 1.2f, 7), scale: 1.3f).Answers("bubble_pop");
        Add(Toy.Animal("clownfish"), new(-7, 8.5f, 3), 110, 1.6f).Answers("bubble_pop");
        Add(Toy.Animal("turtle"), new(8, 8, 4), 235, 1.3f).Answers("bubble_pop");
    }

    void AddWalls()
    {
        var random = new Random(4);
        for (float y = 0; y > Shaft.Floor + 8; y -= 3.5f)
            foreach (int side in (int[])[-1, 1])
            {
                var edge = Shaft.At(y + 2) with { Y = y } + new Vector3(side * (Shaft.HalfWidth + 7), 0, 3);
                for (int i = 0; i < 4; i++)
                    Add(Toy.Boulder(rock[random.Next(rock.Length)], random.Next(3)),
                        edge + new Vector3(side * i * 5, -2, random.NextSingle() * 2),
                        random.Next(360), 2 + random.NextSingle() * .5f).With<SwipeSurface>();
                if (random.Next(3) > 0) continue;
                var jellyfish = Add(Toy.Animal("jellyfish"), edge + new Vector3(-side * 4.5f, 0, -1), 180);
                jellyfish.Answers("bubble_pop");
                jellyfish.Child("Glow", new(0, .8f, .9f)).With<Glow>().Colour = lights[random.Next(lights.Length)];
            }
    }
}
