namespace Mobbi.FamilyCamping;

/// <summary>Hands of a family member at the campfire, which can hold one object, such as the guitar or food.</summary>
sealed class CamperHands(AC_MobbiHuman camper)
{
    AC_MobbiProp? prop;

    /// <summary>Object that the family member is holding, or null.</summary>
    public AC_MobbiProp? Prop => prop.AliveOrNull();

    /// <summary>Attaches an object to a hand.</summary>
    public void Take(AC_MobbiProp newProp, Transform hand)
    {
        newProp.PlaceInHands(hand);
        prop = newProp;
        newProp.Attach(hand);
    }

    /// <summary>Grasps an object that the player drags to the hands. Has no effect if they already hold one.</summary>
    public void GraspDragged(DraggableItem item)
    {
        if (Prop is not null) return;
        prop = item.Get<AC_MobbiProp>();
        if (prop is AC_Guitar) camper.anim.HoldGuitar(true);
        else camper.anim.HoldProp(true);
    }

    /// <summary>Releases the held object, if any.</summary>
    public void Release()
    {
        if (Prop is not { } released) return;
        prop = null;
        camper.anim.HoldGuitar(false);
        camper.anim.PlayGuitar(false);
        camper.anim.HoldProp(false);
        released.Detach();
    }

    /// <summary>Makes the family member swallow a bite of the held food. Returns false if nothing is being eaten.</summary>
    public bool TrySwallow()
    {
        if (Prop?.Get<AC_Food>() is not { IsGettingEaten: true } food) return false;
        food.Bit();
        if (food.IsEaten) prop = null;
        camper.anim.HoldProp(false);
        return true;
    }
}
