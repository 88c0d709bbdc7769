namespace Mobbi.SummerAdventure;

/// <summary>Adds a clearing with its hiding spots, animals, kid and signpost.</summary>
static class ClearingSetup
{
    /// <summary>Height of every hiding animal, whatever its species, in units.</summary>
    const float AnimalHeight = 1.95f;

    /// <summary>Z coordinate at which the player drags animals, between the front and back row of hiding spots.</summary>
    const float DragZ = .1f;

    /// <summary>Adds a clearing with its animals. All clearings are in the same place, and only one is active at a time.</summary>
    public static WO_Station AddClearing(this SubScene scene, Clearing clearing)
    {
        var ground = scene.Add($"Clearing of the {clearing.Animals[0]}");
        using var _ = scene.WithParent(ground.Transform);
        var station = ground.Add<WO_Station>();
        Model bush = ForestToys.CreateBush(clearing.Leaves, clearing.Berries);
        Model rock = ForestToys.CreateRock(clearing.Stone);
        List<WO_HidingSpot> spots = [.. clearing.Covers.Select(cover => scene.AddHidingSpot(cover, cover.IsRock ? rock : bush))];
        station.hiders = [.. clearing.Animals.Select((species, i) => scene.AddHider(species, i, spots))];
        var friend = scene.AddFigure<MobbiTottle>(clearing.Friend, new(4.2f, 0, .9f), yaw: 205);
        friend.IsDraggable = false;
        station.loiterers = [friend];
        station.signPost = scene.AddSignPost(new(3.7f, 0, 3.5f));
        return station;
    }

    /// <summary>Adds an animal that can hide at any hiding spot in its clearing.</summary>
    /// <param name="index">Index of the animal in the clearing. Staggers when the animals peep out.</param>
    static WO_Hider AddHider(this SubScene scene, string species, int index, List<WO_HidingSpot> spots)
    {
        float height = AnimalCatalogue.GetModel(species).RestBounds.Max.Y;
        float scale = AnimalHeight / scene.ToyScale / height;
        var animal = scene.Add(Toy.AnimalFigure(species), new(0, 0, DragZ), SubScene.FacingCamera, scale);
        animal.Require<Animator>().Controller = HiderAnimators.GetController(animal, index);
        return animal.AddFigure<WO_Hider>(hider => hider.hidePoints = spots);
    }

    static WO_SignPost AddSignPost(this SubScene scene, Vector3 position)
    {
        var post = scene.Add("Signpost", position, default, scale: 1.5f);
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(SignPost.Model);
        post.AddTouchArea(new Vector3(3.6f, 4, .8f), new(.2f, 2, 0));
        return post.Add<WO_SignPost>();
    }
}
