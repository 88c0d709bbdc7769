namespace Mobbi.FoodFun;

/// <summary>Creates the mixing bowl on the worktop, and the ingredient rack beside it.</summary>
static class Worktop
{
    /// <summary>Adds the mixing bowl, and the touch area above it for pouring ingredients.</summary>
    public static void AddBowl(FoodFunSubScene scene, Vector3 position, TimeToBakeController game)
    {
        var group = scene.Add("Bowl position", position);
        game.bowlGroup = group.Transform;
        game.bowlGroupOutroPosition = position.Add(z: -15);
        game.TippingPoint = scene.AddMarker("Tipping point", position + new Vector3(1.7f, 5.4f, 0));
        game.BowlToTheSide = scene.Add("Bowl side position", new(-4.9f, 0, -.4f), scale: .8f).Transform;
        var zone = group.AddChild("Bowl drop zone", new(.6f, 5, 1.5f));
        zone.WithBoxCollider(new(6, 5, .2f));
        zone.Add<PouringIngredient>();

        var bowl = group.AddChild("Bowl").Add<MixingBowl>();
        game.mixingBowl = bowl;
        var visual = scene.Add(BakingModels.Bowl, parent: bowl.Transform, name: "Glaze");
        bowl.look = visual.Transform;
        bowl.mouth = bowl.Object.AddChild("Mouth", new(0, MixingBowl.Height, 0)).Transform;
        bowl.NewIngredient = visual.AddChild("Lumps", new(0, 2.15f, 0)).Transform;
        bowl.batter = visual.AddChild("Batter").AddRenderer(BakingModels.Batter);
        bowl.batter.IsEnabled = false;
        bowl.bowlRaycastImage = bowl.Add<BoxCollider>(static box =>
        {
            box.Size = new(4.6f, 2.4f, 4);
            box.Centre = new(0, 1.2f, 0);
        });
    }

    /// <summary>Adds the ingredient rack. It has three shelves for two ingredients each.</summary>
    public static void AddRack(FoodFunSubScene scene, Vector3 position, TimeToBakeController game)
    {
        const int SlotsPerShelf = 2;
        var rack = scene.Add("Rack", position);
        rack.AddRenderer(BakingModels.Rack);
        game.IngredientsPanel = rack.Transform;
        game.ingredientsPanelOutroPosition = position.Add(x: 14);
        game.ingredientsOptions = [.. Enumerable.Range(0, BakingModels.ShelfCount * SlotsPerShelf).Select(AddSlot)];

        // The slots on the rack are numbered from left to right and from top to bottom. The shelves are numbered from the bottom.
        Transform AddSlot(int i)
        {
            bool isOnLeft = i % SlotsPerShelf == 0;
            int shelf = BakingModels.ShelfCount - 1 - i / SlotsPerShelf;
            return rack.AddChild("Slot", new(isOnLeft ? -1 : 1, shelf * BakingModels.ShelfHeight + 1.05f, -.2f)).Transform;
        }
    }
}
