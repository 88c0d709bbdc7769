using Mobbi;
using Mobbi.Test;

namespace Toybox.Examples;

/// <summary>All faces: on a head, by the arrow keys, and on their sheet, by a press.</summary>
sealed class ExpressionBench : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        this.AddHint("The keys up and down change her face. A press on the sheet shows one cell.");
        var person = Add(Toy.RoundPerson(Folk.Mei), new(-6, 0, -3), 170, 2.4f, name: "Mei");
        var human = person.WithLife<Human>();
        human.ObjectOfInterest = OwnEye.Transform;
        // Movements would set the face again in every frame.
        person.The<PosedFace>().IsEnabled = false;
        Add<ExpressionTester>().faceExpressionTracker = human.faceExpressionTracker!;

        var cell = AddBoard("Cell", new(7, 2.15f, 0), new(4));
        cell.Material.Values.Set(Surface.DecalScale, FaceTest.Cell);
        var sheet = AddBoard("Sheet", new(1.5f, 5.2f, 0), new(5, 10));
        sheet.With<BoxCollider>().Size = new(5, 10, .1f);
        sheet.With<FaceTest>().faceTestRenderer = cell;
        cell.With<BoxCollider>().Size = new(4, 4, .1f);
        cell.With<PointerRelay>().Down = _ => sheet.The<FaceTest>().RandomFace();
    }

    SpriteRenderer AddBoard(string name, Vector3 at, Vector2 size)
    {
        var skin = Model.Of(b => b.Box(new Vector3(size + new Vector2(.3f), .2f), .08f));
        Add(new Toy { Name = "Board", Model = skin, Colour = Palette.Straw, Solids = [] }, at + new Vector3(0, 0, .2f));
        var sprite = Add<SpriteRenderer>(at, name);
        sprite.Picture = FaceSheet.Open.Picture;
        sprite.Size = size;
        return sprite;
    }
}
