using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Falls without toppling over, so that whatever stands on it stays there.</summary>
public class UprightProp : BrickBuildingProp
{
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.Depth | Axes.TurnZ;
    }

    /// <summary>What a finger holds can press it through the floor. Then it comes up again.</summary>
    protected override void OnUpdate()
    {
        const float Sunk = .5f;
        base.OnUpdate();
        if (rBody.OrNull() is not { IsDynamic: true } body || Transform.Position.Y > groundLevel - Sunk) return;
        Transform.Position = Transform.Position with { Y = groundLevel };
        body.Velocity = default;
    }
}
