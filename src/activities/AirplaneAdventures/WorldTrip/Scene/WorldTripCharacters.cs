using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Builder for the people and animals of the world trip.</summary>
sealed class WorldTripCharacters(Scene scene, WW_Controller game)
{
    /// <summary>Z coordinate at which the characters of the world trip stand and are dragged.</summary>
    public const float FrontZ = -.7f;

    /// <summary>Ids of all voice clips used by the characters of the world trip.</summary>
    public HashSet<AudioId> VoiceIds { get; } = [AudioId.Munch_Generic];

    public void AddCrew()
    {
        AddHuman(Characters.Pilot, Id.Pilot, location: null, -1.5f);
        AddHuman(Characters.Rulla, Id.Rulla, location: null, 0);
        AddHuman(Characters.Gulvo, Id.Gulvo, location: null, 1.5f);
    }

    public void AddHuman(Appearance appearance, Id id, Transform? location, float x)
    {
        var human = AddCharacter<WW_Human>(Toy.RoundPerson(appearance), WorldTripAnimators.Person, id, location, x);
        string voice = AirplaneSounds.GetVoicePrefix(appearance);
        human.tickleAudioID = RegisterVoiceLine("Laugh");
        human.jump = RegisterVoiceLine("Celebrate");
        // The id of the male voice is spelt differently.
        bool isMaleVoice = voice == "MVO";
        human.slipping = RegisterVoiceLine(isMaleVoice ? "LooseBalance" : "LooseBallance");

        AudioId RegisterVoiceLine(string name)
        {
            var line = Enum.Parse<AudioId>($"{voice}_{name}");
            VoiceIds.Add(line);
            return line;
        }
    }

    public T AddAnimal<T>(string species, Id id, AudioId call, Transform location, float x, float scale = 1.3f, bool isOversized = false)
        where T : WW_Animal, new()
    {
        var animal = AddCharacter<T>(Toy.Animal(species), WorldTripAnimators.Animal, id, location, x);
        animal.Transform.LocalScale = new(scale);
        animal.isOversized = isOversized;
        animal.animalOTAudoID = call;
        animal.slipping = call;
        animal.jump = call;
        VoiceIds.Add(call);
        var sounds = animal.Add<Audio_AnimalAudio>();
        sounds.animalSource = animal.aSource!;
        sounds.isBaby = id is Id.BabyPanda or Id.BabyPenguin or Id.BabyElephant;
        sounds.adultAnimal = GetClips(species.Replace(' ', '_'));
        sounds.babyAnimal = sounds.adultAnimal;
        sounds.munch = GetClips("munch");
        return animal;
    }

    static SoundClip[] GetClips(string name) => [Sound.GetClip($"{name}_01"), Sound.GetClip($"{name}_02")];

    T AddCharacter<T>(Toy toy, AnimatorController animatorController, Id id, Transform? location, float x) where T : WW_Character, new()
    {
        var figure = scene.Add(toy, new(x, 0, FrontZ), yaw: x < 0 ? 155 : 215, parent: location);
        figure.Require<Animator>().Controller = animatorController;
        figure.Add<WW_AnimationEvents>();
        figure.Add<PhysicsBody>().IsDynamic = false;
        figure.Add<Walker>();
        // Slipping characters are moved by code and do not collide. This trigger detects when two of them are close to each other.
        figure.AddChild("Elbow room").AddTouchArea(new(1.4f, 1.4f, 1.3f), new(0, .9f, 0));
        var character = figure.AddCharacter<T>();
        character.game = game;
        character.id = id;
        AddHoldingPoints(character, toy.Bounds);
        character.eatingParticles = figure.AddCrumbs();
        character.dragZPos = FrontZ;
        character.playArea = new(new(-4.4f, 0, -1.2f), new(4.4f, 0, .2f));
        if (location is not null) character.SetDragParent(location);
        game.characters.Add(character);
        return character;
    }

    // Adds the points at which a character holds items, and at which other characters hold it. Characters without hands use their mouth.
    static void AddHoldingPoints(WW_Character character, Bounds bounds)
    {
        var figure = character.Object;
        var hands = figure.Find(HoldSockets.BothHands);
        character.hasHands = hands is not null;
        var holder = hands?.AddChild("Hands") ?? figure.AddChild("Mouth", new(0, bounds.Max.Y * .35f, bounds.Max.Z));
        character.ItemHoldParent = holder.Transform;
        character.snapRefTransform = figure.AddChild("Chest", new(0, bounds.Max.Y * .3f, 0)).Transform;
    }
}
