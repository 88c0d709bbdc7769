namespace Mobbi.SpringToLife;

/// <summary>One way down through the boughs. Only the one in play is switched on.</summary>
public sealed class LevelController : Component
{
    /// <summary>The first one is the opening view.</summary>
    public List<TargetCameraPair> targetToCameraPointPairs = [];

    /// <summary>From the highest down.</summary>
    public List<Tree> trees = [];

    public Egg egg = null!;

    public void MoveCameraToPoint(SceneObject targetObject)
    {
        if (targetToCameraPointPairs.Find(pair => pair.TargetObject == targetObject) is { } pair)
            SceneController_ROCK.Instance.MoveCamera(pair.CameraPoint);
    }

    /// <summary>Invites the child: the tree that the egg will meet next wobbles, or the one on which it lies.</summary>
    public void WobbleCurrentTree()
    {
        var tree = trees.Find(tree => tree.Transform.Position.Y < egg.Transform.Position.Y) ?? trees[0];
        tree.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, tree.Transform);
    }

    public void ResetEgg() => egg.ResetEgg();

    /// <summary>The egg switches off what it has met.</summary>
    public void ResetTargetObjectColliders()
    {
        foreach (var pair in targetToCameraPointPairs) pair.TargetObject.Get<Collider>()?.IsEnabled = true;
    }
}
