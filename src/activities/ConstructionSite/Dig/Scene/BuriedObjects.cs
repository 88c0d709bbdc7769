namespace Mobbi.ConstructionSite;

/// <summary>Builds the objects that the digger can uncover, and the builders and the dog that fetch them.</summary>
static class BuriedObjects
{
    /// <summary>Adds the prefabs of the buried objects, and of the builders and the dog that fetch them.</summary>
    public static void AddBuriedObjects(this SubScene scene, DigItController site)
    {
        site.moneyBag = scene.AddTreasure(QuarryModels.MoneyBag, scale: 1.35f);
        site.treasureChest = scene.AddTreasure(Toy.TreasureChest(), scale: .95f);
        site.treasureChest.Add<DigItTreasureChest>().animator = site.treasureChest.RequireInChildren<Animator>(includeInactive: true);
        site.bonePrefab = scene.AddTreasureTemplate("Bone");
        scene.Add(Toy.Bone(), scale: 2.3f, parent: site.bonePrefab.Transform).AddTapResponse(sound: "wood_knock");
        site.firstBuilder = scene.AddCollector<DigItSpawnedBuilder>(Toy.RoundPerson(SiteModels.Crew[3]), new(0, .75f, 1.15f));
        site.secondBuilder = scene.AddCollector<DigItSpawnedBuilder>(Toy.RoundPerson(SiteModels.Crew[4]), new(0, .75f, 1.15f));
        site.dogPrefab = scene.AddCollector<DigItDog>(Toy.Animal("dog"), new(0, .45f, 1.15f));
    }

    // Adds the prefab of a buried object. It has the size of toys, because it would otherwise grow in the hands of a toy figure.
    static SceneObject AddTreasureTemplate(this SubScene scene, string name)
    {
        var prefab = SubScene.MakeTemplate(scene.Add(name));
        prefab.Transform.Sizing = Sizing.Toy;
        return prefab;
    }

    static SceneObject AddTreasure(this SubScene scene, Toy toy, float scale)
    {
        var treasure = scene.AddTreasureTemplate(toy.Name).Add<DigItSpawnedObject>();
        scene.Add(toy, scale: scale, parent: treasure.Object.AddChild("Holder").Transform);
        treasure.particles = scene.Add(ParticleEffect.Sparkles, new(0, 1, 0), scale: 1.5f, parent: treasure.Transform);
        return treasure.Object;
    }

    static SceneObject AddCollector<T>(this SubScene scene, Toy toy, Vector3 carryPosition) where T : DigItSpawnedBuilder, new()
    {
        var collector = SubScene.MakeTemplate(scene.Add(toy)).Add<T>();
        collector.animator = collector.Require<Animator>();
        collector.objectPoint = collector.Object.AddChild("Carries", carryPosition).Transform;
        return collector.Object;
    }
}
