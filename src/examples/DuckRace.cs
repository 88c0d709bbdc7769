namespace Toybox.Examples;

/// <summary>A race of bath ducks: each lane has an ease of its own, and a routine calls start, finish and the way back.</summary>
sealed class DuckRace : Meadow
{
    static readonly (string Name, Ease Ease, Colour Colour)[] lanes =
    [
        ("Linear", Ease.Linear, Palette.Honey), ("In quad", Ease.InQuad, Palette.Poppy), ("In-out sine", Ease.InOutSine, Palette.Sky),
        ("Out back", Ease.OutBack, Palette.Lime), ("Out bounce", Ease.OutBounce, Palette.Blossom),
        ("Out elastic", Ease.OutElastic, Palette.Carrot),
    ];

    protected override void Furnish()
    {
        var water = Model.Of(b =>
        {
            b.Paint = Palette.Sky.Mix(Palette.Ocean, .25f).Shine(.9f);
            b.Box(new(19, .12f, 1.3f), .05f);
        });
        var race = Add<DuckRaceGame>();
        for (int i = 0; i < lanes.Length; i++)
        {
            float z = 5.4f - i * 1.75f;
            this.Paint("Lane", water, new(.6f, .04f, z));
            var sign = Add<Caption>(new(-7.4f, .1f, z - .35f), "Sign");
            (sign.Text, sign.Size) = (lanes[i].Name, .016f);
            var duck = Add(Toy.RubberDuck(lanes[i].Colour), new(-7.6f, .1f, z), -90, 1.7f);
            duck.Answers("vo_duck");
            race.racers.Add((duck.Transform, lanes[i].Ease));
        }
        Add(Toy.FlagBrick(), new(9.8f, 0, 6.6f), -90, 1.4f);
        race.starter = Add(Toy.Person(Folk.Ravi), new(-10.6f, 0, 1.6f), 120).Get<Animator>();
    }
}
