using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Adds the tree-stump house and the beehive.</summary>
static class ForestDwellings
{
    /// <summary>Adds a tree-stump house with a door that the player can open.</summary>
    /// <param name="parent">Transform of the clearing.</param>
    public static void AddStumpHouse(this SubScene scene, Transform parent, Vector3 position)
    {
        using var _ = scene.WithParent(parent);
        var house = scene.Add("Stump house", position, default, scale: 1.5f);
        house.Transform.Sizing = Sizing.Toy;
        house.AddRenderer(StumpHouse.House);
        house.AddTouchArea(new Vector3(2.6f, 2.6f, 1.4f), new(0, 1.3f, -.6f));
        var doorPanel = house.AddPart("Door", StumpHouse.Door, StumpHouse.Hinge);
        house.Add<WO_Door>(door =>
        {
            door.swingingTransform = doorPanel.Transform;
            door.openRotation = new(0, -150, 0);
        });
    }

    /// <summary>Adds a beehive on a tree stump. Its bees fly across the clearing when it is tapped.</summary>
    /// <param name="parent">Transform of the clearing.</param>
    public static void AddHive(this SubScene scene, Transform parent, Vector3 position)
    {
        using var _ = scene.WithParent(parent);
        var hive = scene.Add(Toy.Hive(), position + new Vector3(0, .8f, 0), SubScene.FacingCamera, scale: 1.4f).Add<WO_BeeHive>();
        // The stump is a child of the hive, so that a tap on the stump also counts for the hive, which is often covered by a figure.
        scene.Add(Toy.Stump(), position, scale: 2).Transform.SetParent(hive.Transform, keepWorld: true);
        // Undo the rotation of the hive, which faces the camera, so that the bees fly across the clearing.
        var flight = hive.Object.AddChild("Bee flight path", new(0, 1, 0), new(0, 180, 0));
        flight.Add<WayPath>(static path => path.points =
            [new(0, 0, -.8f), new(3, 2, -2), new(9, 4, -4), new(11, 2, -5), new(13, 0, -6), new(4, -1, -5), new(0, 0, -.8f)]);
        flight.Add<ParticleSystem>(static bees =>
        {
            bees.Model = ForestToys.Bee;
            bees.Size = .4f;
            bees.Lifetime = 3.5f;
            // Each bee flies once, so that all of them are back in the hive when their sound ends.
            bees.Loops = false;
            bees.MaxParticles = 21;
            bees.Prewarms = false;
            bees.PlaysOnStart = false;
        });
        hive.bees = flight.Add<WayPathParticleSystem>(static bees =>
        {
            bees.emissionRate = 4;
            bees.pathWidth = .5f;
        });
    }
}
