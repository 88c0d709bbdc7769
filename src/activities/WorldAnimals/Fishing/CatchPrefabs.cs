using static Mobbi.WorldAnimals.Catch.ReactionType;

namespace Mobbi.WorldAnimals;

/// <summary>Prefabs of the fish and junk that the fisherman can catch.</summary>
sealed class CatchPrefabs(SubScene scene, BoatAndFisherman boat)
{
    /// <summary>Adds all prefabs to the scene and assigns them to the boat.</summary>
    public void Build()
    {
        boat.fish = AddCatch<Fish>("Fish", Toy.Animal("fish"), Satisfaction, scale: 1.35f, new(.15f, -.6f, 0), angles: new(-80, 70, 0));
        boat.krill = AddCatch<Catch>("Krill", LakeCatches.Krill, Satisfaction, scale: 1.3f, new(0, -.9f, 0));
        boat.junks.AddRange([AddFlower(), AddBoot(), AddToilet(), AddMoneyBag(), AddClock(), AddRadio(), AddTreasureChest()]);
    }

    FlowerCatch AddFlower()
    {
        var toy = new Toy { Name = "Bloom", Model = LakeCatches.Flowers[0], CollisionShapes = [] };
        var flower = AddCatch<FlowerCatch>("Flower", toy, Laugh, scale: 1.4f, new(0, -1.5f, 0));
        flower.models = LakeCatches.Flowers;
        return flower;
    }

    Catch AddBoot() => AddCatch<Catch>("Boot", LakeCatches.Boot, Disgust, scale: 1.2f, new(0, -1.6f, 0), angles: new(10, 120, 0));

    ToiletCatch AddToilet()
    {
        var toilet = AddCatch<ToiletCatch>("Toilet", Toy.Toilet(), Disgust, scale: .62f, new(0, -1.5f, 0), angles: new(0, -20, 0));
        toilet.toiletClip = scene.FindSound("toilet_flush");
        return toilet;
    }

    MoneyCatch AddMoneyBag()
    {
        var bag = AddCatch<MoneyCatch>("MoneyBag", LakeCatches.MoneyBag, Satisfaction, scale: 1.2f, new(0, -1.6f, 0));
        bag.moneyClip = scene.FindSound("cash_register");
        return bag;
    }

    ClockCatch AddClock()
    {
        var clock = AddCatch<ClockCatch>("Clock", Toy.AlarmClock(Palette.Honey), Surprise, scale: 1.1f, new(0, -1.5f, 0));
        clock.tickClip = scene.FindSound("clock_tick");
        clock.tockClip = scene.FindSound("clock_tock");
        clock.alarmClip = scene.FindSound("alarm_clock");
        return clock;
    }

    StereoCatch AddRadio()
    {
        var radio = AddCatch<StereoCatch>("Radio", Toy.Radio(Palette.Plum), Surprise, scale: .95f, new(0, -1.4f, 0));
        radio.radioClip = scene.FindSound("mus_disco_loop");
        return radio;
    }

    MoneyCatch AddTreasureChest()
    {
        var chest = AddCatch<MoneyCatch>("TreasureChest", Toy.TreasureChest(), Satisfaction, scale: .7f, new(0, -1.2f, 0));
        chest.moneyClip = scene.FindSound("sparkle");
        return chest;
    }

    /// <summary>Adds an object that the fisherman can catch. It is inactive until he pulls it out of the water.</summary>
    /// <param name="offset">Position of the model relative to the hook.</param>
    /// <param name="angles">Rotation of the model, in degrees.</param>
    T AddCatch<T>(string name, IPrefab model, Catch.ReactionType reaction, float scale, Vector3 offset, Vector3 angles = default)
        where T : Catch, new()
    {
        var sceneObject = scene.MakeTemplate(name);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var modelObject = scene.Add(model, offset, scale: scale, parent: sceneObject.Transform).DisableColliders();
        modelObject.Transform.LocalEulerAngles = angles;
        sceneObject.AddTouchArea(new Vector3(1.7f, 2, 1.7f), new(0, -.8f, 0));
        var catchItem = sceneObject.Add<T>();
        catchItem.hookRefPosParent = GetOrAddBarb();
        catchItem.hookAngles = new(0, 0, 8);
        catchItem.reaction = reaction;
        catchItem.aSource = sceneObject.Add<SoundSource>();
        return catchItem;
    }

    // All objects that the fisherman catches hang on the same barb.
    Transform GetOrAddBarb() =>
        boat.hookTransform.Find("Barb") ?? boat.hookTransform.Object.AddChild("Barb", new(.1f, -.3f, 0)).Transform;
}
