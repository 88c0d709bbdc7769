namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Debug commands that teleport the train along the railway line.</summary>
public class TestingHelpers : Component
{
    public float distanceOnTrack;

    public void TeleportTrainToDistanceOnTrack() => Teleport(distanceOnTrack);

    static void Teleport(float distance) => TrainController_TSG.Instance.TeleportAndPark(distance);

    public void TeleportTrainLeftOfFirstBarrier() => Teleport(350);

    public void TeleportTrainRightOfFirstBarrier() => Teleport(450);
}
