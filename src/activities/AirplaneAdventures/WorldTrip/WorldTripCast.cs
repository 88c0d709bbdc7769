using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Gives the people and animals of the world trip their bodies, hands and voices.</summary>
sealed class WorldTripCast(Scene scene, WW_Controller game)
{
    /// <summary>The depth at which everybody stands and is put down.</summary>
    public const float Front = -.7f;

    /// <summary>All that anybody of them says.</summary>
    public HashSet<AudioId> Lines { get; } = [AudioId.Munch_Generic];

    public void AddCrew()
    {
        AddHuman(Characters.Pilot, Id.Pilot, null, -1.5f);
        AddHuman(Characters.Rulla, Id.Rulla, null, 0);
        AddHuman(Characters.Gulvo, Id.Gulvo, null, 1.5f);
    }

    public void AddHuman(Appearance look, Id id, Transform? land, float x)
    {
        var human = Add<WW_Human>(Toy.RoundPerson(look), WorldTripMoves.Person, id, land, x);
        string voice = AirplaneSounds.VoiceOf(look);
        human.tickleAudioID = Line("Laugh");
        human.jump = Line("Celebrate");
        human.slipping = Line(voice == "MVO" ? "LooseBalance" : "LooseBallance");

        AudioId Line(string what)
        {
            var line = Enum.Parse<AudioId>($"{voice}_{what}");
            Lines.Add(line);
            return line;
        }
    }

    public T AddAnimal<T>(string species, Id id, AudioId call, Transform land, float x, bool isOversized = false) where T : WW_Animal, new()
    {
        var animal = Add<T>(Toy.Animal(species), WorldTripMoves.Animal, id, land, x);
        animal.Transform.LocalScale = new(species == "panda" ? 1.1f : 1.3f);
        animal.isOversized = isOversized;
        animal.animalOTAudoID = animal.slipping = animal.jump = call;
        Lines.Add(call);
        var sounds = animal.Add<Audio_AnimalAudio>();
        sounds.animalSource = animal.aSource!;
        sounds.isBaby = id is Id.BabyPanda or Id.BabyPenguin or Id.BabyElephant;
        sounds.adultAnimal = sounds.babyAnimal = Takes(species.Replace(' ', '_'));
        sounds.munch = Takes("munch");
        return animal;
    }

    static SoundClip[] Takes(string name) => [Sound.Clip($"{name}_01"), Sound.Clip($"{name}_02")];

    T Add<T>(Toy toy, AnimatorController moves, Id id, Transform? land, float x) where T : WW_Character, new()
    {
        var thing = scene.Add(toy, new(x, 0, Front), x < 0 ? 155 : 215, parent: land);
        var room = toy.Bounds;
        thing.Require<Animator>().Controller = moves;
        thing.Add<WW_AnimationEvents>();
        thing.Add<PhysicsBody>().IsDynamic = false;
        thing.Add<Walker>();
        // Two who slip are both moved by code, and notice each other only by this.
        thing.AddChild("Elbow room").Touchable(new(1.4f, 1.4f, 1.3f), new(0, .9f, 0));
        var character = thing.WithCharacter<T>();
        var hands = thing.Find(Hold.BothHands);
        character.game = game;
        character.id = id;
        character.hasHands = hands is not null;
        character.ItemHoldParent = (hands?.AddChild("Hands") ?? thing.AddChild("Mouth", new(0, room.Max.Y * .35f, room.Max.Z))).Transform;
        character.snapRefTransform = thing.AddChild("Chest", new(0, room.Max.Y * .3f, 0)).Transform;
        character.eatingParticles = thing.WithCrumbs();
        character.dragZPos = Front;
        character.playArea = new(new(-4.4f, 0, -1.2f), new(4.4f, 0, .2f));
        if (land is not null) character.SetDragParent(land);
        game.characters.Add(character);
        return character;
    }
}
