using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>Base class for the scenes of the five places of Food Fun.</summary>
abstract class FoodFunPlace : SubScene
{
    /// <summary>Sets the music and the ambient sound of the place, and returns a bank for its other sounds.</summary>
    /// <param name="ambience">Name of the ambient sound. The music has a version for each of them.</param>
    protected SoundBank AddSoundscape(string ambience)
    {
        Data.musicLoop = FoodSounds.Book.Clip($"mus_bakery_{ambience}_loop");
        Data.ambientLoop = FoodSounds.Book.Clip(ambience);
        return new(this, FoodSounds.Book);
    }

    /// <summary>Adds a person with the animations of this play set. People who can hold food also get a holding point.</summary>
    protected T Person<T>(Appearance appearance, Vector3 position, float yaw) where T : Human, new()
    {
        var person = base.Person<T>(appearance, position, yaw, moves: FoodMoves.Person);
        if (person is FoodFunHuman holder)
        {
            holder.ItemHoldParent = person.Object.Require(Hold.BothHands).Transform;
            holder.snapRefTransform = person.Object.AddChild("Chest", new(0, 1.1f, 0)).Transform;
        }
        return person;
    }

    /// <summary>Returns a word, spoken in the voice of a person.</summary>
    protected static SoundClip SpokenWord(Appearance appearance, string word) => Sound.Clip(Voice.Of(appearance).SoundFor(word));

    /// <summary>Adds an inactive template for objects that are copied during play. It is measured in toy units.</summary>
    protected SceneObject AddToyTemplate(string name)
    {
        var template = AddTemplate(name);
        template.Transform.Sizing = Sizing.Toy;
        return template;
    }

    /// <summary>Adds a toy as a visible model only. Touches go to the collider of its parent.</summary>
    protected SceneObject AddVisual(SceneObject sceneObject, Toy toy, Vector3 position = default, float scale = 1, float yaw = 0) =>
        Add(toy, position, yaw, scale, sceneObject.Transform).PassThrough();

    /// <summary>Adds steam to food that comes out of an oven.</summary>
    /// <param name="height">Height of the steam above the food's origin.</param>
    protected Steam AddSteam(SceneObject food, float height)
    {
        var steam = Add(WaterEffects.Steam(FoodModels.SteamingTop), new(0, height, 0), scale: .55f,
            parent: food.Transform).Require<Steam>();
        steam.worldSpace = false;
        steam.poolSize = 5;
        steam.rate = 2.5f;
        return steam;
    }
}
