using Mobbi;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>
/// Prop that stays upright, so that nothing stacked on it falls off. If the player releases it inside a character, it hops onto the
/// character's head.
/// </summary>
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

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (!IsAttached && FindCharacterInside() is { } character) RunCoroutine(HopOnto(character));
    }

    Collider? FindCharacterInside()
    {
        const float KneeHeight = .5f;
        var bounds = this.Require<Collider>().Bounds;
        return Object.Scene.FindAll<IRepositionable>()
            .Find(character => bounds.DistanceTo(character.Transform.Position.Add(y: KneeHeight)) == 0)?.Transform.Get<Collider>();
    }

    IEnumerator<Wait> HopOnto(Collider character)
    {
        const float Speed = 12;
        // Physics would keep the prop inside the character.
        rBody.AliveOrNull()?.IsDynamic = false;
        while (!IsDragging && this.Require<Collider>().Bounds.Min.Y < character.Bounds.Max.Y)
        {
            Transform.Position += new Vector3(0, Speed * Time.Delta, 0);
            yield return Wait.NextFrame;
        }
        if (!IsDragging) rBody.AliveOrNull()?.IsDynamic = true;
    }
}
