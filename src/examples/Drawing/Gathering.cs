namespace Toybox.Examples;

/// <summary>So many figures, animals and bricks on one meadow: what a machine has to stand.</summary>
/// <param name="folk">Figures and animals.</param>
/// <param name="bricks">Bricks between them.</param>
sealed class Gathering(int folk, int bricks) : Scene
{
    static readonly string[] animals = ["sheep", "chicken", "duck", "cow", "pig"];

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        Add<Stage>();
        this.Pave(6, -2, 3, static (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(15.5f, 14.5f, 44), false, new(-15, 14, 40), new(2, 16, 42));

        Look[] people = [Folk.Farmer, Folk.Builder, Folk.Cook, Folk.Doctor, Folk.Queen, Folk.Pirate];
        int wide = (int)MathF.Ceiling(MathF.Sqrt(folk * 1.9f));
        for (int i = 0; i < folk; i++)
        {
            var at = new Vector3((i % wide - (wide - 1) / 2f) * 22f / wide, 0, -3 + i / wide * 1.9f);
            if (i % 5 < 3) Add(Toy.Person(people[i % people.Length]), at, 160 + i * 37 % 40);
            else Add(Toy.Animal(animals[i % animals.Length]), at, 120 + i * 53 % 120, .8f);
        }
        Model[] kinds = [Model.Of(b => b.Brick(2, 1)), Model.Of(b => b.Brick(1, 1)), Model.Of(b => b.RoundBrick())];
        for (int i = 0; i < bricks; i++)
            Add(new Toy { Name = "Brick", Model = kinds[i % 3], Colour = Palette.ToTellApart[i % 8] },
                new((i * 7 % 29 - 14) * .85f, i / 145 * Grid.Brick, -2 + i / 29 % 5 * 2.6f), i * 40);
    }
}
