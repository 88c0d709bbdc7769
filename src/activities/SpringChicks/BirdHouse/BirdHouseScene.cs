namespace Mobbi.SpringToLife;

/// <summary>Bird house sub-scene: a clearing with birches, where the player builds on a tree stump.</summary>
sealed class BirdHouseScene : SpringSubScene
{
    /// <summary>Z coordinate of the figures, and of any bricks and eggs that are not on the bird house.</summary>
    public const float LooseZ = 3;

    public override float ToyScale => 1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5.9f, -13.2f), new(0, 4.1f, 4));
        SetSoundscape("birdsong", ambience: "forest");
        var game = AddController<SceneController_TWET>();
        this.AddClearing();
        this.AddBirdHouse(game);
        this.AddBoy(game);
        this.AddStag(game);
        game.eggSpawnPoint = AddMarker("Egg spawn point", new(-3, 0, LooseZ), yaw: 0);
        game.eggBrickPrefabs = this.AddEggPrefabs();
        new BrickTray(this, game).Build();
    }
}
