using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Builds the ground of the vet's yard, the front of the practice and the surrounding landscape.</summary>
sealed class YardScenery(SubScene scene, COIN_SceneController controller)
{
    public void AddGround()
    {
        // Z coordinate of the line where the paving meets the grass.
        const float PavingBackZ = 8.5f;
        scene.Add(new FloorPanel(Pattern.Slabs(new(0xF4E6CE))) { BackZ = PavingBackZ, Width = 80 });
        scene.Add(new FloorPanel(Pattern.Grass(new(0xC2E39A))) { FrontZ = PavingBackZ, BackZ = 26, Width = 110, IsSolid = false },
            new(0, -.02f, 0));
    }

    public void AddSurroundings()
    {
        scene.Add(Skyline.Hills(new(0xB4DCA0), new(0xC4E4E0)) with { Width = 110, Height = .8f }, new(0, -.5f, 25));
        scene.Add(PracticeFront.Toy, YardLayout.PracticePosition);
        scene.Add(SkyPrefabs.Sun, new(-4.5f, 8.5f, 12));
        AddCloud(x: -13, y: 8.6f);
        AddCloud(x: 9, y: 9);
        AddPracticeWindow();
    }

    void AddCloud(float x, float y) =>
        scene.Add(CloudPrefabs.WanderingCloud, new(x, y, 14), scale: .8f).Require<Cloud2022>().xMinMax = new(-34, 34);

    void AddPracticeWindow()
    {
        WallWindow window = new(6, Width: 2.5f, Height: 2, SillHeight: 4.9f);
        controller.windows.AddRange(scene.AddCasements(window, YardLayout.PracticePosition.Z + .1f, Palette.Milk));
        foreach (var casement in controller.windows) casement.Add<IdleTimerExempt>();
        controller.windowOpenSound = SFX.rem_mobbi_door_open;
        controller.windowCloseSound = SFX.rem_mobbi_door_close;
    }
}
