using Toybox.Toys.Thoughts;
using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Prefabs of the bedroom's characters: the kid, the parent who is there at night, and the pug that comes by day.</summary>
/// <param name="aisleZ">Z coordinate where characters stand and are dragged.</param>
sealed class BedroomCharacterPrefabs(HouseRoom scene, BedroomController room, float aisleZ)
{
    static readonly (string Animal, string Sound)[] dreams =
    [
        ("unicorn", "unicorn"), ("whale", "whale"), ("sheep", "sheep"), ("baby elephant", "elephant"), ("owl", "owl"), ("kitten", "kitten"),
    ];

    /// <summary>Adds the kid, who wears pyjamas at night.</summary>
    public BedroomKid AddKid(BedroomBed bed)
    {
        var appearance = room.IsDay ? Family.Daughter : Family.DaughterInPyjamas;
        var kid = AddCharacter<BedroomKid>(appearance, "Kid", new(-3, 0, aisleZ), room.IsDay ? "mus_strumming_loop" : "mus_drowsy_loop");
        kid.Object.AddFaceCollider();
        kid.bed = bed;
        kid.yawnFocusPoint = scene.AddMarker("Ceiling", new(-1, 5, -4));
        kid.greetingClip = GetVoiceClips(appearance, "chat")[0];
        kid.yayClip = GetVoiceClips(appearance, "cheer")[0];
        kid.excitedClip = GetVoiceClips(appearance, "whee")[0];
        kid.exhaleClip = GetVoiceClips(appearance, "relief")[0];
        kid.laughClips = GetVoiceClips(appearance, "laugh");
        kid.bounceClip = GetClip("boing");
        kid.dreamSequence = AddDreamBubble();
        return kid;
    }

    /// <summary>Adds a character who can play the guitar.</summary>
    /// <param name="tune">Guitar music of the character.</param>
    T AddCharacter<T>(Appearance appearance, string name, Vector3 position, string tune) where T : BedroomCharacter, new()
    {
        var character = scene.AddPerson<T>(appearance, position, name: name);
        character.room = room;
        character.dragZ = aisleZ;
        character.guitarHolder = HouseRoom.AddGuitarHolder(character);
        character.guitarClip = GetClip(tune);
        character.surpriseClip = GetVoiceClips(appearance, "gasp")[0];
        character.yawnClips = GetVoiceClips(appearance, "yawn");
        return character;
    }

    BedroomDreamSequence AddDreamBubble()
    {
        var dream = scene.Add("Dream", new(-2.8f, 1.75f, .2f))
            .AddThoughtBubble<BedroomDreamSequence>(width: 2.3f, cloudOffset: new(.4f, 1.3f));
        dream.Add<IdleTimerExempt>();
        dream.room = room;
        foreach (var (animal, sound) in dreams)
        {
            var picture = new Portrait(Toy.Animal(animal)).CreateTexture();
            dream.transitionClips.Add(picture, GetClip(sound));
        }
        dream.dreamImages = [.. dream.transitionClips.Keys];
        return dream;
    }

    /// <summary>Adds a random parent, either the mother or the father.</summary>
    public BedroomAdult AddRandomParent() => GameRandom.Happens(.5f)
        ? AddParent(Family.Mom, story: "parent_story_loop")
        : AddParent(Family.Dad, story: "story_loop");

    BedroomAdult AddParent(Appearance appearance, string story)
    {
        var parent = AddCharacter<BedroomAdult>(appearance, "Parent", room.stoolPeg.Transform.Position, "mus_cradle_loop");
        parent.BookAttachPoint = HouseRoom.AddChestAnchor(parent, "Book holder", new(0, .58f, .95f), new(28, 0, 0));
        parent.readingClip = GetClipVariants(story)[0];
        return parent;
    }

    /// <summary>Adds the pug, which stays inactive until it walks into view.</summary>
    public BedroomPug AddPug()
    {
        room.pugTargetPosition = scene.AddMarker("Pug target position", new(.9f, 0, aisleZ - .3f), yaw: 220);
        var pug = scene.AddPugFigure<BedroomPug>(room.pugTargetPosition.Position, yaw: 220);
        pug.Object.IsActive = false;
        pug.room = room;
        pug.barkClip = GetClip("pug_bark");
        pug.gruntPickUpClip = GetClip("pug_sniff");
        pug.gruntClip = pug.gruntPickUpClip;
        pug.whimperClips = GetClipVariants("pug_whine");
        return pug;
    }
}
