using Mobbi;

namespace Toybox.Examples;

/// <summary>A flat game in the world: portraits on cards, masks of any shape, and toys and sprays before and behind the board.</summary>
sealed class CardTable(float toySize) : SubScene
{
    static readonly Portrait[] sitters =
    [
        new(Toy.Animal("cow")),
        new(Toy.Animal("pig")) { Pose = AnimalClips.Sleeping, At = 1 },
        new(Toy.Person(Folk.Firefighter)) { Pose = FigureClips.Waving, At = .6f },
        new(Toy.RoundPerson(Folk.Grandmother)) { CloseUp = Joint.Head, Yaw = 180, Pitch = 0 },
        new(Toy.Tractor()),
    ];

    public override float ToySize => toySize;

    protected override void Build()
    {
        this.Paint("Table", Model.Of(b => b.Table()), default);
        var canvas = AddCanvas("Game", new(1280, 960)).Rect;
        var board = canvas.AddPanel("Board", Palette.Sky, new(1120, 620), new(0, 40)).Rect;
        for (int i = 0; i < sitters.Length; i++)
        {
            var card = board.AddPanel($"Card {i + 1}", Palette.Milk, new(230, 250), new(205 * (i - 2), 140)).Rect;
            card.Transform.LocalAngles = new(0, 0, 6 - 3 * i);
            card.AddPicture("Face", sitters[i].Take(), new(180));
            if (i == 2) card.With<UiOrder>().SortingOrder = 1;
        }

        var star = board.Add("Star", new(280), new(-340, -140));
        star.With<UiMask>().Shape = UiPictures.Star;
        star.Add("Ground").Fill().With<UiImage>().Colour = Palette.Honey;
        star.AddPicture("Lion", new Portrait(Toy.Animal("lion")) { CloseUp = Joint.Head, Yaw = 180 }.Take(), new(170));

        var bite = board.Add("Bite", new(110), new(80, -80));
        bite.With<UiMask>(mask => mask.IsInverted = true).Radius = 55;
        bite.AddPicture("Pizza", new Portrait(Toy.Pizza()) { Pitch = 90 }.Take(), new(240), new(-80, -65));

        board.AddToy(Toy.Animal("duck"), scale: 90, at: new(340, -260, -120), yaw: 200).With<Lively>().sound = "duck_quack";
        Add(Toy.Animal("giraffe"), new Vector3(9.5f, 0, 4) * toySize, yaw: 200);
        Add(Spray.Bubbles, new Vector3(-9, 2, 2) * toySize);
        Add(Spray.Confetti, new Vector3(3, 5, -6) * toySize, scale: .5f).With<Again>().every = 2;
    }
}
