using Mobbi;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples;

/// <summary>Lets the cloud come down to the child, and reminds of it when nothing happens.</summary>
public sealed class CloudGame : AbstractSceneController<CloudGame>
{
    public BrickBuildingController? building;

    public BrickBuildingDispenserController? cloud;

    /// <summary>Sleeping ones, who come by when somebody has been thrown away.</summary>
    public List<SceneObject> visitors = [];

    float missing;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        cloud!.HandleTransitionComplete();
    }

    public override void HandleTransitionAway()
    {
        cloud!.HandleTransitionAway();
        base.HandleTransitionAway();
    }

    public override void HandleTimeOut()
    {
        cloud!.HandleTimeout();
        if (building!.PermenentTottles is { Count: > 0 } friends) Chance.Pick(friends).Get<MobbiTottle>()!.WaveAt(null);
    }

    protected override void OnStarted()
    {
        building!.OnClearBricks += Inhale;
        base.OnStarted();
    }

    protected override void OnUpdate()
    {
        const int Company = 2;
        const float Pause = 4, Outside = 13;
        if (building!.PermenentTottles.Count >= Company) missing = 0;
        else if ((missing += Time.Delta) > Pause)
        {
            missing = 0;
            var friend = Chance.Pick(visitors).Copy(isActive: true);
            var piece = friend.Get<BuildComponentTottle>()!;
            friend.Transform.SetPose(new(Chance.Happens(.5f) ? Outside : -Outside, 0, friend.Get<BrickBuildingTottle>()!.draggingPlane.Z),
                Angle.Turn(0, 180, 0));
            piece.SetData(building);
            building.AddTottle(piece);
            piece.RunBackOnScreen();
        }
    }

    // All that it has given out goes back into the cloud.
    void Inhale() => cloud!.cloudDispenserGroup!.Transform.PunchScale(new(.03f, .16f, 0), 1.1f, vibrato: 5);
}
