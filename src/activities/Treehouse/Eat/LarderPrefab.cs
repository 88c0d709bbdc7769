using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Creates the larder in the oak, with its food and the slide that takes the food down to the campfire.</summary>
static class LarderPrefab
{
    /// <summary>Height of a piece of food, in units. Food is as large as a figure's head, so that the player can grab it easily.</summary>
    const float FoodHeight = .8f;

    /// <summary>Adds the larder, with its door and food.</summary>
    public static Larder AddTo(EatScene scene)
    {
        var larder = scene.Add<Larder>(name: "Larder");
        larder.InfiniteFoodDoor = CampDoors.Add(scene, "Larder door", OakTree.LarderOpening, new(0x4E9C8F));
        var foodPosition = CampDoors.GetPlaceBehind(OakTree.LarderOpening, new(0, .05f, .9f));
        larder.InfiniteFoodAttachPoint = scene.AddAttachPoint("Larder attach point", foodPosition);
        AddFoodSlide(scene, larder);
        larder.FoodTemplates = AddFoodTemplates(scene);
        return larder;
    }

    /// <summary>Adds the attach point for food at the top of the slide, and the path that the food follows down.</summary>
    static void AddFoodSlide(EatScene scene, Larder larder)
    {
        var top = OakSlide.FoodPoint * scene.ToyScale + new Vector3(.05f, .05f, -.1f);
        larder.slideFoodAttachPoint = scene.AddAttachPoint("Top of the slide", top);
        larder.slideFoodAttachPoint.snapDistance = .06f;
        larder.path = scene.Add<WayPath>(name: "Slide path");
        larder.path.points = [.. OakSlide.Points.Select(point => point * scene.ToyScale + new Vector3(0, .12f, 0))];
        larder.path.modes = OakSlide.CreatePathModes();
    }

    static List<Food_EATH> AddFoodTemplates(EatScene scene)
    {
        var pumpkin = new Toy
        {
            Name = "Pumpkin", Model = CampsiteModels.Pumpkin, CollisionShapes = [CollisionShape.Sphere(.95f, new(0, .75f, 0))],
        };
        var mushroom = new Toy { Name = "Mushroom", Model = CampsiteModels.Mushroom };
        return
        [
            AddFood(scene, pumpkin, crumbs: new(0xF5822A)),
            AddFood(scene, mushroom, crumbs: new(0xF5D9B8)),
            AddFood(scene, Toy.Apple(), crumbs: new(0xE8453C)),
        ];
    }

    static Food_EATH AddFood(EatScene scene, Toy toy, Colour crumbs)
    {
        var food = scene.Add(toy);
        var bounds = food.RequireInChildren<Renderer>().Bounds;
        food.Transform.LocalScale = new(FoodHeight / (bounds.Max.Y - bounds.Min.Y));
        SubScene.MakeTemplate(food);
        food.Add<Food>(edible =>
        {
            edible.color1 = crumbs;
            edible.color2 = crumbs;
            edible.numBitesRequiredToConsume = 3;
        });
        return food.Add<Food_EATH>(static prop =>
        {
            prop.holdPosition = HoldPosition.LeftHand | HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, EatScene.DragZ);
            prop.groundLevel = .05f;
        });
    }
}
