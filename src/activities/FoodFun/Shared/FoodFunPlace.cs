using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>What the scenes of all five places are put together with.</summary>
abstract class FoodFunPlace : SubScene
{
    /// <summary>The set's tune as this place plays it, over its own sound, and the bank for its other sounds.</summary>
    protected SoundBank AddSoundscape(string ambience)
    {
        Data.musicLoop = FoodSounds.Book.Clip($"mus_bakery_{ambience}_loop");
        Data.ambientLoop = FoodSounds.Book.Clip(ambience);
        return new(this, FoodSounds.Book);
    }

    /// <summary>A person of the older line with the movements that this play set asks for.</summary>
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

    /// <summary>A word in the voice that suits somebody.</summary>
    protected static SoundClip SpokenWord(Appearance appearance, string word) => Sound.Clip(Voice.Of(appearance).SoundFor(word));

    /// <summary>A sleeping object that counts in toy units, for play to copy.</summary>
    protected SceneObject AddToyTemplate(string name)
    {
        var template = AddTemplate(name);
        template.Transform.Sizing = Sizing.Toy;
        return template;
    }

    /// <summary>Hangs a toy on something for its looks alone: fingers go by the shape of what carries it.</summary>
    protected SceneObject AddVisual(SceneObject sceneObject, Toy toy, Vector3 position = default, float scale = 1, float yaw = 0) =>
        Add(toy, position, yaw, scale, sceneObject.Transform).PassThrough();

    /// <summary>Wisps for something that comes out of an oven.</summary>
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
