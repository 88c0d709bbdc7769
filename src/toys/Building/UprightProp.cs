using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Prop that stays upright, so that nothing stacked on it falls off.</summary>
public class UprightProp : BrickBuildingProp
{
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
    }

    /// <summary>Puts the prop back on the ground if another object has pushed it through the floor.</summary>
    protected override void OnUpdate()
    {
        const float MaxDepth = .5f;
        base.OnUpdate();
        if (rBody.AliveOrNull() is not { IsDynamic: true } body || Transform.Position.Y > groundLevel - MaxDepth) return;
        Transform.Position = Transform.Position with { Y = groundLevel };
        body.Velocity = default;
    }
}
