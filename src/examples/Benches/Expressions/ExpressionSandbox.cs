using Mobbi;
using Mobbi.Test;

namespace Toybox.Examples;

/// <summary>
/// Developer sandbox for facial expressions: a head that cycles through them, and a picker that shows the expression atlas.
/// </summary>
sealed class ExpressionSandbox : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        this.AddHint("The keys up and down change her face. A press on the sheet shows one cell.");
        var person = Add(Toy.RoundPerson(Characters.Mei), new(-6, 0, -3), yaw: 170, scale: 2.4f, name: "Mei");
        var human = person.AddCharacter<Human>();
        human.ObjectOfInterest = OwnCamera.Transform;
        // Disables the animated face, which would otherwise overwrite the expression every frame.
        person.Require<AnimatedFace>().IsEnabled = false;
        Add<ExpressionTester>().faceExpressionTracker = human.faceExpressionTracker!;

        var cell = AddBoard("Cell", new(7, 2.15f, 0), new(4));
        cell.Material.Properties.Set(Surface.DecalScale, FaceTest.Cell);
        var sheet = AddBoard("Sheet", new(1.5f, 5.2f, 0), new(5, 10));
        sheet.Add<BoxCollider>().Size = new(5, 10, .1f);
        sheet.Add<FaceTest>().faceTestRenderer = cell;
        cell.Add<BoxCollider>().Size = new(4, 4, .1f);
        cell.Add<PointerRelay>().Down = _ => sheet.Require<FaceTest>().RandomFace();
    }

    SpriteRenderer AddBoard(string name, Vector3 position, Vector2 size)
    {
        var skin = Model.Create(mesh => mesh.AddBox(new Vector3(size + new Vector2(.3f), .2f), edgeRadius: .08f));
        Add(new Toy { Name = "Board", Model = skin, Colour = Palette.Straw, CollisionShapes = [] }, position + new Vector3(0, 0, .2f));
        var sprite = Add<SpriteRenderer>(position, name);
        sprite.Texture = FaceSheet.Open.Texture;
        sprite.Size = size;
        return sprite;
    }
}
