namespace Mobbi.DoctorDoctor;

/// <summary>Pictures of a patient's right hand and sleeve. The left hand is their mirror image.</summary>
sealed record ChildHands(CharacterId CharacterID, Texture Hand, Texture Arm)
{
    /// <summary>Returns the pictures that belong to the current patient.</summary>
    public static ChildHands FindForCurrentPatient(ChildHands[] all) =>
        all.First(static hands => hands.CharacterID == CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
}
