namespace Mobbi.SpringToLife;

/// <summary>Level of the egg game, with trees arranged above a nest. Only the current level is active.</summary>
public sealed class LevelController : Component
{
    /// <summary>Triggers that stop the egg, with the camera pose for each. The first pose is used at the start of the level.</summary>
    public List<TargetCameraPair> targetToCameraPointPairs = [];

    /// <summary>Trees of the level, from top to bottom.</summary>
    public List<Tree> trees = [];

    public Egg egg = null!;

    /// <summary>Next tree below the egg, or the first tree if the egg is below all of them.</summary>
    Tree TreeUnderEgg => trees.Find(tree => tree.Transform.Position.Y < egg.Transform.Position.Y) ?? trees[0];

    /// <summary>Moves the camera to the pose assigned to a trigger on the egg's path.</summary>
    /// <param name="targetObject">Scene object of the trigger.</param>
    public void MoveCameraToPoint(SceneObject targetObject)
    {
        if (targetToCameraPointPairs.Find(pair => pair.TargetObject == targetObject) is { } pair)
            SceneController_ROCK.Instance.MoveCamera(pair.CameraPoint);
    }

    /// <summary>Wobbles the next tree below the egg to prompt the player to tilt it.</summary>
    public void WobbleCurrentTree()
    {
        var tree = TreeUnderEgg;
        tree.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, tree.Transform);
    }

    public void ResetEgg() => egg.ResetEgg();

    /// <summary>Re-enables all triggers on the egg's path. The egg disables each one that it passes.</summary>
    public void ResetTargetObjectColliders()
    {
        foreach (var pair in targetToCameraPointPairs) pair.TargetObject.Get<Collider>()?.IsEnabled = true;
    }
}
