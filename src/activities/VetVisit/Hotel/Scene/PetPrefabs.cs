using Mobbi.Effects;
using static Mobbi.AtTheVet.HotelToys;
using static Mobbi.AtTheVet.PickSceneController;

namespace Mobbi.AtTheVet;

/// <summary>Builds the prefabs for the pets that owners can ask for.</summary>
sealed class PetPrefabs(SubScene scene, AgentBounds floor)
{
    static readonly (AnimalType Type, string Species, bool IsTall)[] animals =
    [
        (AnimalType.Duck, "duck", IsTall: false),
        (AnimalType.Cat, "kitten", IsTall: false),
        (AnimalType.Pug, "pug", IsTall: false),
        (AnimalType.Rabbit, "rabbit", IsTall: false),
        (AnimalType.Panda, "panda", IsTall: false),
        (AnimalType.Sloth, "sloth", IsTall: false),
        (AnimalType.Toucan, "toucan", IsTall: false),
        (AnimalType.YellowBird, "budgie", IsTall: false),
        (AnimalType.WhitePug, "white pug", IsTall: false),
        (AnimalType.BlackCat, "black cat", IsTall: false),
        (AnimalType.Llama, "llama", IsTall: true),
    ];

    public PickPet[] Build() => [.. animals.Select(animal => Add(animal.Type, animal.Species, animal.IsTall))];

    PickPet Add(AnimalType type, string species, bool isTall)
    {
        var toy = Toy.AnimalFigure(species);
        var (min, size) = AnimalCatalogue.GetModel(species).RestBounds;
        float scale = GetPetScale(size, isTall);
        var pet = scene.Add(toy, scale: scale).AddFigure<PickPet>();
        pet.animalType = type;
        pet.isTall = isTall;
        pet.tailDistance = -min.Z * scale;
        pet.collisionHandler = pet.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        pet.collisionHandler.ShouldIgnoreCollisions = true;
        string voice = Pets.GetSoundName(species);
        pet.positiveSound = $"sfx_avet_{voice}_positive";
        pet.negativeSound = $"sfx_avet_{voice}_negative";
        pet.levelOnePicture = new Portrait(toy).CreateTexture();
        pet.levelTwoPicture = new Portrait(toy) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();
        pet.levelThreePicture = new Portrait(toy) { Yaw = 215, Customise = ShowAsSilhouette }.CreateTexture();
        SubScene.MakeTemplate(pet.Object);
        return pet;
    }

    // Returns the maximum scale of a pet at which no ear or nose sticks out of the closed door of its box.
    static float GetPetScale(Vector3 size, bool isTall)
    {
        const float MaxScale = 1.5f;
        float maxScaleForHeight = (GetBoxHeight(isTall) - .7f) / size.Y;
        float maxScaleForDepth = (BoxDepth / 2 + HotelBoxes.CushionZ - .15f) / size.Z;
        return MathF.Min(MaxScale, MathF.Min(maxScaleForHeight, maxScaleForDepth));
    }

    static void ShowAsSilhouette(SceneObject pet)
    {
        foreach (var renderer in pet.GetAllInChildren<Renderer>())
        {
            renderer.Properties.Set(Surface.BlendColour, (RgbaColour)new Colour(0x3A3560));
            renderer.Properties.Set(Surface.BlendAmount, 1);
        }
    }
}
