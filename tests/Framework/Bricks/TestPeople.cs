using Mobbi;

namespace Toybox.Framework.Tests;

static class TestPeople
{
    /// <summary>Adds a person who can sit on the bricks of a building.</summary>
    /// <param name="seat">Peg on which the person is already sitting, or null.</param>
    public static HumanBrick Add(string name, Vector3 position, BaseSnapPeg? seat = null)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        return sceneObject.Add<HumanBrick>(person =>
        {
            person.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: .8f);
            person.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
            seat?.Attach(person);
        });
    }

    /// <summary>Adds a seat for a person on top of a brick.</summary>
    public static BaseSnapPeg AddSeat(KiroBrick brick)
    {
        var seat = brick.Object.AddChild("Seat", new(0, 1.03f, 0)).Add<BaseSnapPeg>();
        brick.snapPegsForHuman = [seat];
        return seat;
    }
}
