namespace Mobbi.NumberTrain;

/// <summary>Makes the riders watch the player build on the train, and occasionally marvel at a brick placed high up.</summary>
sealed class BuildingAudience(BrickBuildingTrain building)
{
    /// <summary>Minimum number of bricks that the player releases between amazed reactions.</summary>
    const int BricksPerMarvel = 8;

    /// <summary>Minimum height of a released brick for the riders to marvel at it, in units.</summary>
    const float MarvelHeight = 2;

    /// <summary>Position of the riders' look-at target, from 0 (at the brick) to 1 (at the camera).</summary>
    const float GazeFraction = .25f;

    // Number of released bricks since the last amazed reaction. The initial value makes the first brick that is high enough cause a
    // reaction.
    int marvelCounter = BricksPerMarvel - 1;

    TrainKid[] Kids => building.train.trainKids;

    /// <summary>Makes the riders watch a brick that the player is dragging.</summary>
    public void Watch(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in Kids) kid.ObjectOfInterest = building.marvelTransform;
    }

    /// <summary>Moves the riders' look-at target to follow a brick.</summary>
    /// <param name="position">Position of the brick.</param>
    public void UpdateMarvelTransformPos(Vector3 position) =>
        building.marvelTransform.Position = Vector3.Lerp(position, Camera.GetCameraOf(building).Transform.Position, GazeFraction);

    /// <summary>
    /// Called when the player releases a brick. The riders look around, or occasionally marvel at a brick that is high up.
    /// </summary>
    public void HandleReleased(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in Kids) kid.LookAround();
        marvelCounter++;
        if (marvelCounter < BricksPerMarvel || brick.Transform.Position.Y <= MarvelHeight) return;
        marvelCounter = 0;
        foreach (var kid in Kids) kid.Marvel();
    }
}
