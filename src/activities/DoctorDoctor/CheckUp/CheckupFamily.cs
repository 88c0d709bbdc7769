namespace Mobbi.DoctorDoctor;

/// <summary>Current family in the check-up room: the patient, who is a kid, and a parent.</summary>
sealed class CheckupFamily(CheckupSceneController room)
{
    CheckupParent activeCheckupParent = null!;

    /// <summary>Current patient, or null before the first one enters.</summary>
    public CheckupTottle? Child { get; private set; }

    /// <summary>Whether the patient has arrived at its place in the check-up room.</summary>
    public bool HasArrived { get; set; }

    /// <summary>Makes the next family walk in.</summary>
    public void Enter()
    {
        HasArrived = false;
        var (parentId, childId) = PickNext();
        Child = room.checkupTottles.First(child => child.CharacterID == childId);
        activeCheckupParent = room.checkupParents.First(parent => parent.CharacterID == parentId);
        Child.AppearAt(room.screenLeftPosition.Position);
        // The doctor may still be pushing the height chart off-screen, so the parent walks behind it.
        var stool = room.stoolAttachPoint.Transform.Position with { Y = 0 };
        activeCheckupParent.AppearAt(Camera.GetCameraOf(room).GetLeftEdge(stool, distance: 1.5f));
        Child.EnterScene();
        activeCheckupParent.EnterScene(room.stoolAttachPoint);
    }

    /// <summary>Coroutine that gives the patient a teddy bear, and sends the family home.</summary>
    public IEnumerator<Wait> SendHome() => new TeddyBearGift(room).GiveAndLeave(Child!, activeCheckupParent);

    /// <summary>
    /// Returns the next family: first the one from the waiting room, then the others in turn. The same kid never comes twice in a row.
    /// </summary>
    (CharacterId Parent, CharacterId Child) PickNext()
    {
        if (Child is null) return DDPatientSelector.GetParentAndChild();
        var family = DDPatientSelector.GetNext();
        bool isSameChild = family.Child == Child.CharacterID;
        return isSameChild ? DDPatientSelector.GetNext() : family;
    }
}
