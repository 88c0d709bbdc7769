namespace Toybox.MenuPictures;

/// <summary>Scene of waving characters, for the picture on the splash screen.</summary>
sealed class FriendsScene : PictureScene
{
    protected override void Build()
    {
        AddCamera(new(0, 1.5f, -24)).FieldOfView = 9.6f;
        AddLighting(LightingPresets.Day);
        AddFriend(Toy.Person(Characters.Leo), x: -2.9f, z: .4f, yaw: 172, animation: "Wave");
        AddFriend(Toy.Person(Characters.Amara), x: -1.3f, z: 0, yaw: 176, animation: "Cheer");
        AddFriend(Toy.Person(Characters.Mei), x: .35f, z: -.3f, yaw: 182, animation: "Wave");
        AddFriend(Toy.AnimalFigure("bear"), x: 1.9f, z: .3f, yaw: 188, animation: "Wave");
        AddFriend(Toy.AnimalFigure("cat"), x: 3.2f, z: 0, yaw: 194);
    }

    /// <summary>Adds a waving character to the picture.</summary>
    /// <param name="animation">Animator trigger to set, or null for none.</param>
    void AddFriend(Toy toy, float x, float z, float yaw, string? animation = null)
    {
        var friend = Add(toy, new(x, 0, z), yaw);
        if (animation is not null) friend.Get<Animator>()?.SetTrigger(animation);
    }
}
