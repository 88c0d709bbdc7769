namespace Mobbi.SpringToLife;

/// <summary>Component for a level of the egg game: an arrangement of trees above a nest. Only the current level is active.</summary>
public sealed class LevelController : Component
{
    /// <summary>Triggers that stop the egg, each with a camera pose. The first camera pose is the one at the start of the level.</summary>
    public List<TargetCameraPair> targetToCameraPointPairs = [];

    /// <summary>Trees of the level, from top to bottom.</summary>
    public List<Tree> trees = [];

    public Egg egg = null!;

    /// <summary>Next tree below the egg, or the first tree if the egg has passed all of them.</summary>
    Tree TreeUnderEgg => trees.Find(tree => tree.Transform.Position.Y < egg.Transform.Position.Y) ?? trees[0];

    /// <summary>Moves the camera to the pose that is assigned to a trigger on the egg's path.</summary>
    /// <param name="targetObject">Object with the trigger.</param>
    public void MoveCameraToPoint(SceneObject targetObject)
    {
        if (targetToCameraPointPairs.Find(pair => pair.TargetObject == targetObject) is { } pair)
            SceneController_ROCK.Instance.MoveCamera(pair.CameraPoint);
    }

    /// <summary>Makes the next tree below the egg wobble as a hint to the player.</summary>
    public void WobbleCurrentTree()
    {
        var tree = TreeUnderEgg;
        tree.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, tree.Transform);
    }

    public void ResetEgg() => egg.ResetEgg();

    /// <summary>Enables all triggers on the egg's path again. The egg disables each trigger that it has touched.</summary>
    public void ResetTargetObjectColliders()
    {
        foreach (var pair in targetToCameraPointPairs) pair.TargetObject.Get<Collider>()?.IsEnabled = true;
    }
}
