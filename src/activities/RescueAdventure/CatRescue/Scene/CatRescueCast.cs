namespace Mobbi.RescueAdventure;

/// <summary>Adds the characters of the cat rescue: the cat, the kid who owns it, and the dog that chases it.</summary>
static class CatRescueCast
{
    /// <summary>Z coordinate of the dog's running lane. It is between the staircase and the kid's position in front of the tree.</summary>
    const float DogLaneZ = 0;

    /// <summary>Adds the cat that the player rescues from the tree.</summary>
    public static CatRescueCat AddCat(this SubScene scene)
    {
        var toy = scene.Add(Toy.Animal("cat"), new(-1.7f, 0, DogLaneZ), yaw: 160, scale: 1.15f);
        return toy.AddCharacter<CatRescueCat>(cat =>
        {
            cat.negativeClip = scene.FindSound("cat_sad");
            cat.happyClip = scene.FindSound("cat_purring");
            cat.meowClip = scene.FindSound("cat_meow");
            cat.chasedByDogClip = scene.FindSound("cat_scream");
            cat.scaredClip = scene.FindSound("cat_meow_short");
            cat.hopAlongClip = scene.FindSound("hop");
            cat.jupmProgressClips = [.. Enumerable.Range(1, 6).Select(step => scene.FindSound($"step_note_{step:00}"))];
        });
    }

    /// <summary>Adds the kid who catches the cat.</summary>
    public static CatRescueKid AddKid(this SubScene scene)
    {
        var kid = scene.AddRoundPerson<CatRescueKid>(Characters.Zuri, new(-2.9f, 0, DogLaneZ + .9f), yaw: 150, scale: 1.3f,
            animatorController: RescueAnimators.Kid);
        var body = kid.Require<RiggedModelRenderer>()[Joint.Body];
        kid.catParent = scene.AddMarker("Cat hold point", new(.12f, -.52f, .85f), yaw: 48, parent: body);
        kid.cameraZoomPos = scene.AddMarker("Zoom", new(0, 1.1f, 0), parent: kid.Transform);
        kid.worriedClip = scene.FindSound("vo_character_uh_oh");
        kid.encourageClip = scene.FindSound("vo_character_calling");
        kid.celebrateClip = scene.FindSound("vo_character_yay");
        kid.reuniteClip = scene.FindSound("vo_character_hooray");
        return kid;
    }

    /// <summary>Adds the dog, which waits off-screen.</summary>
    public static CatRescueDog AddDog(this SubScene scene)
    {
        var toy = scene.Add(Toy.Animal("dog"), new(-30, 0, DogLaneZ), yaw: 90, scale: 1.15f);
        toy.Require<Animator>().Controller = RescueAnimators.Dog;
        return toy.AddCharacter<CatRescueDog>(dog =>
        {
            dog.barkClip = scene.FindSound("dog_bark");
            dog.moanClip = scene.FindSound("dog_moan");
            dog.shakeClip = scene.FindSound("dog_shake");
            dog.peeClip = scene.FindSound("peeing");
        });
    }
}
