namespace Mobbi.WinterHoliday;

/// <summary>Adds Santa and the inactive prefabs of the kids and elves.</summary>
/// <param name="frontZ">Z coordinate of kids and elves while dragged.</param>
sealed class GrottoPersonPrefabs(Scene scene, float frontZ)
{
    /// <summary>Z coordinate of Santa, both in his place and while dragged.</summary>
    const float SantaZ = .2f;

    /// <summary>Position of a present in the arms of a kid or an elf.</summary>
    static readonly Vector3 smallPersonGrip = new(0, .02f, .92f);

    /// <summary>Adds Santa in front of his cabin.</summary>
    public Santa AddSanta()
    {
        var santa = AddPerson<Santa>(Characters.Santa, new(-.75f, 0, SantaZ), scale: 1.45f, grip: new(0, .42f, 1.02f));
        santa.laughClip = Sound.GetClip("santa_hohoho");
        santa.hiClip = santa.laughClip;
        santa.fartClip = [Sound.GetClip("fart_01"), Sound.GetClip("fart_02")];
        santa.heavyLiftClips = [Sound.GetClip("santa_hohoho"), santa.Object.GetVoiceClip("effort")];
        return santa;
    }

    /// <summary>Adds a character who can walk and carry presents.</summary>
    /// <param name="grip">Position of a present in the character's arms.</param>
    T AddPerson<T>(Appearance appearance, Vector3 position, float scale, Vector3 grip) where T : GrottoPerson, new()
    {
        var body = scene.Add(Toy.RoundPerson(appearance), position, yaw: 180, scale);
        body.Add<Walker>().Radius = .3f;
        var person = body.AddSnowCharacter<T>();
        person.zPos = position.Z;
        person.laughClip = body.GetVoiceClip("giggle");
        person.pickUpBrickParent = body.Require(Joint.Body).Object.AddChild("Arms", grip).Transform;
        return person;
    }

    /// <summary>Adds the inactive prefab of a kid who waits for a present.</summary>
    public SceneObject AddKidTemplate(Appearance appearance, int model)
    {
        var kid = AddPerson<QueueingHuman>(appearance, new(0, 0, frontZ), scale: 1.15f, grip: smallPersonGrip);
        kid.modelID = model;
        var body = kid.Object;
        kid.jumpClip = Sound.GetClip("character_jump");
        kid.impatientClips = [body.GetVoiceClip("sigh"), body.GetVoiceClip("hum")];
        kid.happyClips = [body.GetVoiceClip("cheer"), body.GetVoiceClip("whee")];
        kid.coughClips = [body.GetVoiceClip("cough")];
        kid.heavyLiftClips = [body.GetVoiceClip("effort")];
        kid.walkMaxSpeed = 2;
        body.IsActive = false;
        return body;
    }

    /// <summary>Adds the inactive prefab of an elf who brings new presents.</summary>
    public SceneObject AddElfTemplate()
    {
        var elf = AddPerson<Elf>(Characters.Elf, new(0, 0, frontZ), scale: 1.05f, grip: smallPersonGrip);
        elf.Require<Walker>().Speed = 3;
        elf.Object.IsActive = false;
        return elf.Object;
    }
}
