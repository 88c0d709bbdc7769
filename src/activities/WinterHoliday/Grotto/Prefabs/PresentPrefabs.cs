namespace Mobbi.WinterHoliday;

/// <summary>Prefabs of the presents in a row in front of Santa, in six colours.</summary>
/// <param name="frontZ">Z coordinate of the presents while dragged.</param>
sealed class PresentPrefabs(SubScene scene, float frontZ)
{
    /// <summary>Adds the prefabs of the presents, and the marker for the start of their row.</summary>
    public void AddTo(SantaGrottoActivityController grotto)
    {
        grotto.presentsQueueRef = scene.AddMarker("Presents", new(-2.1f, 0, -1.9f));
        grotto.presentSpacing = 1.15f;
        grotto.presentPrefabs =
        [
            AddTemplate(Palette.Poppy, ribbon: Palette.Honey, width: 1.15f, height: .95f),
            AddTemplate(Palette.Sky, ribbon: Palette.Milk, width: 1.05f, height: 1),
            AddTemplate(Palette.Lime, ribbon: Palette.Plum, width: 1.35f, height: .8f),
            AddTemplate(Palette.Honey, ribbon: Palette.Ocean, width: 1.2f, height: .9f),
            AddTemplate(Palette.Blossom, ribbon: Palette.Leaf, width: 1.25f, height: .95f),
            AddTemplate(Palette.Plum, ribbon: Palette.Carrot, width: 1.1f, height: .85f),
        ];
    }

    SceneObject AddTemplate(Colour paper, Colour ribbon, float width, float height)
    {
        var sceneObject = scene.Add("Present");
        sceneObject.Add<SantaPresent>(present =>
        {
            present.dragZPos = frontZ;
            var visual = scene.Add(Toy.Present(paper, ribbon, width, height), default, yaw: 14, scale: 1.2f, sceneObject.Transform);
            present.meshTransform = visual.Transform;
            present.focusPointTransform = sceneObject.AddChild("Middle", new(0, .4f, 0)).Transform;
            present.pSystem = scene.Add(ParticleEffect.Sparkles, new(0, .4f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
            present.pSystem.Rate = 0;
            present.pSystem.SimulatesInWorld = true;
            present.navMeshObstacle = sceneObject.Add<Obstacle>();
            present.navMeshObstacle.Size = new(.7f, .7f);
        });
        sceneObject.IsActive = false;
        return sceneObject;
    }
}
