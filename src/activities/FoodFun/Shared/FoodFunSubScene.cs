using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>Base class for sub-scenes of the food play set.</summary>
abstract class FoodFunSubScene : SubScene
{
    /// <summary>Sets the sub-scene's music and ambient sound, and returns a sound bank for its other sounds.</summary>
    /// <param name="ambience">Name of the ambient sound. Also selects the matching version of the music.</param>
    protected SoundBank AddSoundscape(string ambience)
    {
        SetLoops(ambience);
        return new(this, FoodSounds.Book);
    }

    void SetLoops(string ambience)
    {
        ViewSettings.musicLoop = FoodSounds.Book.GetClip($"mus_bakery_{ambience}_loop");
        ViewSettings.ambientLoop = FoodSounds.Book.GetClip(ambience);
    }

    /// <summary>Adds a person with the animations of the food play set, and with a grip position if they can hold food.</summary>
    public T AddPerson<T>(Appearance appearance, Vector3 position, float yaw) where T : Human, new()
    {
        var person = base.AddRoundPerson<T>(appearance, position, yaw, animatorController: FoodAnimators.Person);
        if (person is FoodFunHuman foodHuman)
        {
            foodHuman.ItemHoldParent = person.Object.Require(HoldSockets.BothHands).Transform;
            foodHuman.snapRefTransform = person.Object.AddChild("Chest", new(0, 1.1f, 0)).Transform;
        }
        return person;
    }

    /// <summary>Returns the sound clip of a word in the voice of a person with the given appearance.</summary>
    public static SoundClip GetSpokenWord(Appearance appearance, string word) =>
        Sound.GetClip(Voice.ForAppearance(appearance).GetSoundName(word));

    /// <summary>Adds an inactive prefab to be instantiated during play. Its dimensions are in toy units.</summary>
    public SceneObject AddToyTemplate(string name)
    {
        var template = MakeTemplate(name);
        template.Transform.Sizing = Sizing.Toy;
        return template;
    }

    /// <summary>
    /// Adds a toy as the visible part of an object. Its colliders become triggers, which still receive touches but do not block physics
    /// bodies.
    /// </summary>
    public SceneObject AddVisual(SceneObject sceneObject, Toy toy, Vector3 position = default, float scale = 1, float yaw = 0) =>
        Add(toy, position, yaw, scale, sceneObject.Transform).MakeCollidersTriggers();

    /// <summary>Adds steam to food from the oven.</summary>
    /// <param name="height">Height of the steam above the food's origin, in units.</param>
    public Steam AddSteam(SceneObject food, float height)
    {
        var steam = Add(SteamAndSuds.CreateSteam(FoodModels.SteamingTop), new(0, height, 0), scale: .55f, parent: food.Transform)
            .Require<Steam>();
        steam.worldSpace = false;
        steam.poolSize = 5;
        steam.rate = 2.5f;
        return steam;
    }
}
