namespace Mobbi.PlayHouse;

/// <summary>Adds the characters of the playroom: the family's kids, two friends of whom one comes to visit, and the teddy bear.</summary>
sealed class PlayroomKidPrefabs(HouseRoom scene, PlayroomController room)
{
    /// <summary>Adds all kids and the teddy bear to the playroom.</summary>
    public void Build()
    {
        var couchSeats = room.bounceCheckMarkers;
        room.KidsInScene.Add(AddKid(Family.Daughter, voice: 0, couchSeats[2].Transform.Position));
        room.KidsInScene.Add(AddKid(Family.Son, voice: 1, new(2.45f, 0, -2.56f), yaw: 160));
        room.playroomAlternateKids = [AddKid(Characters.Mei, voice: 2, default), AddKid(Characters.Ravi, voice: 2, default)];
        room.playroomAlternateKids.Hide();
        room.friendSpawnPoint = room.SlideStartSnapPeg.Transform;
        AddTeddyBear(couchSeats[0].Transform.Position);
    }

    PlayroomKid AddKid(Appearance appearance, int voice, Vector3 position, float yaw = 180)
    {
        var kid = scene.AddPerson<PlayroomKid>(appearance, position, yaw);
        kid.AddSnapPegs([.. room.slideStepPegs, room.RockingHorseSnapPeg]);
        SetUpKid(kid, voice);
        return kid;
    }

    /// <summary>Sets up what all kids and the teddy bear have in common, such as their voice and the seats they can use.</summary>
    /// <param name="voice">Index of the kid's voice, from 0 to 2.</param>
    void SetUpKid(PlayroomKid kid, int voice)
    {
        kid.room = room;
        kid.GuitarPoint = HouseRoom.AddGuitarHolder(kid);
        kid.voice = new(voice);
        kid.SetAudioSource(room.aSource);
        var couchPegs = room.bounceCheckMarkers.Select(static marker => marker.SnapPeg!);
        kid.AddSnapPegs([.. couchPegs, room.SlideStartSnapPeg, room.slideEndSnapPeg]);
    }

    void AddTeddyBear(Vector3 position)
    {
        var toy = scene.Add(Toy.Animal("teddy"), position, yaw: 175, scale: .85f, name: "Teddy");
        toy.Require<Animator>().Controller = FamilyAnimators.Person;
        var bear = toy.AddCharacter<PlayroomBear>();
        bear.growlClips = HouseSounds.GetClipVariants("teddy");
        bear.buttDropClip = null;
        SetUpKid(bear, voice: 0);
    }
}
