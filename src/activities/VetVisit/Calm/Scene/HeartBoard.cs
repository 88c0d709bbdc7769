namespace Mobbi.AtTheVet;

/// <summary>Builds the heart board on the wall, which shows the hearts that the player has earned.</summary>
sealed class HeartBoard(SubScene scene, SceneController_CALM controller)
{
    /// <summary>Width of the hearts on the heart board, in units.</summary>
    const float HeartSize = 1.35f;

    public void Build()
    {
        Vector3 boardPosition = new(0, 7.75f, CalmScene.BackWallZ - .3f);
        scene.Add(CalmToys.HeartBoard, boardPosition);
        controller.heartbeatBrick = AddHeartBrick(boardPosition + new Vector3(-2.6f, -.05f, -.5f));
        controller.heartsUI = AddHeartsToEarn(boardPosition);
        controller.heartPrefab = scene.MakeTemplate("Flying heart");
        controller.heartPrefab.Add<SpriteRenderer>(static heart =>
        {
            heart.Texture = CalmToys.HeartFull;
            heart.Size = new(1.3f);
            heart.SortingOrder = 20;
        });
    }

    HeartbeatBrick_CALM AddHeartBrick(Vector3 position)
    {
        var brick = scene.Add(CalmToys.HeartBrick, position, name: "Heart brick");
        return brick.Add<HeartbeatBrick_CALM>(heart =>
        {
            heart.heartContainer = brick.Transform;
            heart.scaleMultiplier = .35f;
            heart.decalRenderer = AddSprite("Heart", CalmToys.HeartInactive, new(0, 0, -.4f), HeartSize, brick.Transform);
            heart.inactiveHeart = CalmToys.HeartInactive;
            heart.goodHeart = CalmToys.HeartFull;
        });
    }

    HeartsUI_CALM AddHeartsToEarn(Vector3 boardPosition)
    {
        var row = scene.Add<HeartsUI_CALM>(boardPosition);
        row.heartEmpty = CalmToys.HeartEmpty;
        row.heartFull = CalmToys.HeartFull;
        row.hearts = [.. Enumerable.Range(0, controller.maxHearts).Select(AddHeartToEarn)];
        return row;

        SpriteRenderer AddHeartToEarn(int i) =>
            AddSprite("Empty heart", CalmToys.HeartEmpty, new(-.3f + 1.65f * i, 0, -.35f), HeartSize, row.Transform);
    }

    SpriteRenderer AddSprite(string name, Texture texture, Vector3 position, float size, Transform parent) =>
        scene.Add(name, position, parent: parent).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = texture;
            sprite.Size = new(size);
        });
}
