namespace Mobbi.ConstructionSite;

/// <summary>Connects the bricks of a tower with breakable joints.</summary>
static class TowerJoints
{
    /// <summary>Time for the bricks of a new tower to settle before joints connect them, in seconds.</summary>
    const float SettlingTime = 1;

    /// <summary>Drag multiplier for the tower's bricks while they settle. Without it, narrow rows would start to sway.</summary>
    const float SettlingDrag = 5;

    /// <summary>Tolerance for comparing heights in a tower plan, in brick units.</summary>
    const float HeightTolerance = .01f;

    /// <summary>
    /// Coroutine that connects the bricks of a new tower with joints once they have settled. Earlier joints would have to carry the tower's
    /// weight, and some would break.
    /// </summary>
    public static IEnumerator<Wait> ConnectWhenSettled(WreckTower.Structure tower)
    {
        foreach (var brick in tower.TowerBricks) ScaleDrag(brick.rigidBody, SettlingDrag);
        yield return Wait.Seconds(SettlingTime);
        foreach (var brick in tower.TowerBricks) ScaleDrag(brick.rigidBody, 1 / SettlingDrag);
        for (int i = 1; i < tower.TowerBricks.Count; i++)
        {
            var supports = FindSupports(tower, i);
            Connect(tower.TowerBricks[i], supports);
        }
    }

    static void ScaleDrag(PhysicsBody body, float factor)
    {
        body.Drag *= factor;
        body.AngularDrag *= factor;
    }

    /// <summary>Returns the bricks that support the brick with the given index, in descending order of their indices.</summary>
    static List<TowerBrick> FindSupports(WreckTower.Structure tower, int index)
    {
        List<TowerBrick> supports = [];
        for (int i = index - 1; i >= 0; i--)
        {
            var lower = tower.TowerBricks[i];
            float lowerTop = tower.UnitPositions[i].Y + lower.unitSize.Y;
            if (MathF.Abs(lowerTop - tower.UnitPositions[index].Y) < HeightTolerance) supports.Add(lower);
        }
        return supports;
    }

    /// <summary>
    /// Adds a joint between a brick and each brick that supports it. The fewer supports there are, the stronger the joints.
    /// </summary>
    static void Connect(TowerBrick brick, List<TowerBrick> supports)
    {
        float breakForce = GetBreakForce(supports.Count);
        foreach (var support in supports) brick.FixedJoint = AddJoint(brick, support, breakForce);
    }

    static float GetBreakForce(int supportCount) => supportCount switch { <= 1 => 300, 2 => 200, _ => 100 };

    static FixedJoint AddJoint(TowerBrick upper, TowerBrick lower, float breakForce) => upper.Add<FixedJoint>(joint =>
    {
        joint.ConnectedBody = lower.rigidBody;
        joint.BreakForce = breakForce;
        joint.BreakTorque = 2 * breakForce;
        joint.CollidesWithConnected = true;
    });
}
