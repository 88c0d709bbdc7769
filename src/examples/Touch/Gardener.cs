/*
 * Takes a thing into her hands and lets it go again. The animator's "IsHoldingItem" is what
 * HandleTap goes by: HoldItem sets it and ReleaseItem clears it, while AssignItem only hangs up
 * the thing.
 */
using Mobbi;

namespace Toybox.Examples;

/// <summary>Holds out her hands for what a child brings, and is happy to have it.</summary>
public sealed class Gardener : AbstractTappable, ICanHoldItem
{
    public Animal? Animal => null;

    public Transform? ItemHoldParent { get; set; }

    /// <summary>Her chest, which is where children aim.</summary>
    public Transform SnapRefTransform { get; set; } = null!;

    Animator Animator => this.Get<Animator>()!;

    public void HandleItemDragAttachedToCharacter(DraggableItem item) => Sound.Play("vo_character_gasp", Transform);

    public void HoldItem() => Animator.SetBool("IsHoldingItem", true);

    public void AssignItem(IHoldable holdable)
    {
        var (thing, grip) = (holdable.Transform, holdable.HoldInHandsRef);
        thing.Parent = ItemHoldParent;
        // Undoes the grip's own turn and offset, so that the grip, not the thing's origin, lies in
        // the hands. An unturned grip at height .5 puts the thing at -.5. The rotation comes first
        // because the next line uses it.
        thing.LocalRotation = Quaternion.Inverse(grip.LocalRotation);
        thing.LocalPosition = Vector3.Transform(-grip.LocalPosition, thing.LocalRotation);
        Sound.Play("vo_character_celebrate", Transform);
    }

    public void ReleaseItem()
    {
        Animator.SetBool("IsHoldingItem", false);
        // Empty hands match nothing. Without a parent, a FlowerPot no longer counts as held.
        if (ItemHoldParent!.Children is [var thing, ..]) thing.Parent = null;
    }

    public void Register() { }

    public void Unregister() { }

    protected override void HandleTap()
    {
        Animator.SetTrigger(Animator.GetBool("IsHoldingItem") ? "Hop" : "Wave");
        Sound.Play("vo_character_laugh", Transform);
    }
}
