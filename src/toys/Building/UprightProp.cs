using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Prop that always stays upright, so that the objects stacked on it do not fall off.</summary>
public class UprightProp : BrickBuildingProp
{
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
    }

    /// <summary>Moves the prop back up to the ground if the player has pushed it through the floor with another object.</summary>
    protected override void OnUpdate()
    {
        const float MaxDepth = .5f;
        base.OnUpdate();
        if (rBody.AliveOrNull() is not { IsDynamic: true } body || Transform.Position.Y > groundLevel - MaxDepth) return;
        Transform.Position = Transform.Position with { Y = groundLevel };
        body.Velocity = default;
    }
}
