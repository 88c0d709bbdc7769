using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Adds the boy and the deer to the bird house sub-scene. Both can also stand on the bird house.</summary>
static class BirdHouseFigures
{
    const float LooseZ = BirdHouseScene.LooseZ;

    /// <summary>Adds the boy, who helps to build and carries the eggs.</summary>
    public static void AddBoy(this SubScene scene, SceneController_TWET game)
    {
        var child = scene.Add(Toy.Person(Characters.Tom), new(4.4f, 0, LooseZ), yaw: 200);
        // The attach point is above the child's head, because an egg in front of the body would hide the face. It is turned around, because
        // the face of an egg is on its back.
        var hands = child.AddChild("Overhead hold point", new(0, 1.88f, 0), new(0, 180, 0));
        child.IsActive = false;
        var point = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
        game.brickBuildingController.permenentTottles.Add(child.MakeStackable<HumanTottle_TWET, BuildComponentTottle_TWET>(LooseZ));
        game.humanTottle = child.Require<HumanTottle_TWET>();
        game.humanTottle.brickHoldPoint = point;
        child.IsActive = true;
    }

    /// <summary>Adds the deer.</summary>
    public static void AddStag(this SubScene scene, SceneController_TWET game)
    {
        var stag = scene.Add(Toy.AnimalFigure("deer"), new(-5.2f, 0, LooseZ), yaw: 150);
        game.brickBuildingController.permenentTottles.Add(stag.MakeStackable<Tottle_TWET, BuildComponentTottle_TWET>(LooseZ));
        game.stagTottle = stag.Require<Tottle_TWET>();
    }
}
