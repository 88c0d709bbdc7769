namespace Mobbi.UnderTheSea;

/// <summary>Creates the prefabs for the cave's shipwreck and treasure chests.</summary>
static class TreasurePrefabs
{
    /// <summary>Creates the prefab for the shipwreck, with its cannon.</summary>
    public static SceneObject CreateWreck(SubScene scene)
    {
        var template = scene.MakeTemplate("Wreck");
        var ship = template.AddChild("Pirate ship", new(.3f, CaveRock.FloorY, -2.4f)).Add<PirateShip>();
        ship.Object.AddTouchArea(new Vector3(6.4f, 5.4f, 2), new(0, 2.7f, 0));
        ship.animator = ship.Object.AddPrefab(Shipwreck.Ship).Require<Animator>();
        ship.aSource = ship.Add<SoundSource>();
        ship.aSource.Clip = SeaSounds.Book.GetClip("timbers");
        ship.bubbleEmiter = ship.Object.AddChild("Bubbles", new(0, 1, -1), scale: 2.5f).AddParticles(AirBubbles.Stream);
        ship.bubbleEmiter.Shape = EmissionShape.Box(new(2.4f, .5f, .5f));
        AddCannon(ship);
        return template;
    }

    static void AddCannon(PirateShip ship)
    {
        var hull = ship.animator.Require(Joint.Body).Object;
        var cannon = hull.AddChild("Cannon", new(1.7f, 2.2f, -.7f)).Add<Cannon>();
        cannon.Object.AddRenderer(Shipwreck.Cannon);
        cannon.Object.AddTouchArea(1.1f, new(.2f, .5f, 0));
        cannon.ship = ship;
        cannon.smoke = cannon.Object.AddChild("Muzzle", new(1.2f, 1, -.7f), scale: 3).AddParticles(AirBubbles.Puff);
    }

    /// <summary>Creates the prefab for a treasure chest, with a goldfish inside.</summary>
    public static SceneObject CreateChest(SubScene scene)
    {
        var template = scene.MakeTemplate("Chest");
        var chest = template.AddChild("Treasure chest", new(0, CaveRock.FloorY, -2)).Add<TreasureChest>();
        chest.chestModel = chest.Object.AddPrefab(Toy.TreasureChest(), scale: 1.6f);
        chest.chestModel.Require<Collider>().Remove();
        chest.triggerCollider = chest.Object.AddTouchArea(1.7f, new(0, 1.4f, 2));
        chest.pointOfInterest = chest.Object.AddChild("Sight", new(0, 2, 2)).AddTouchArea(5).Add<PointOfInterest>();
        chest.burstBubbleEmiter = chest.Object.AddChild("Bubbles", new(0, 1.5f, 0), scale: 3).AddParticles(AirBubbles.Puff);
        chest.goldFish = AddGoldFish(chest.Object);
        return template;
    }

    static GoldFish AddGoldFish(SceneObject chest)
    {
        var fish = chest.AddSwimmingFish<GoldFish>(SeaCreatures.Goldfish, new(0, 1.2f, 0), scale: 1.5f);
        fish.noteIndex = -1;
        var glow = fish.Object.AddChild("Glow", new(0, 0, .5f)).AddRenderer(ParticleArt.Glow, new(4.5f));
        glow.Colour = new(1, .85f, .3f, Alpha: .8f);
        fish.Object.IsActive = false;
        return fish;
    }
}
