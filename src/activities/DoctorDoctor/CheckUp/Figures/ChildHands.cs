namespace Mobbi.DoctorDoctor;

/// <summary>Textures of a patient's right hand and sleeve. The left hand is their mirror image.</summary>
sealed record ChildHands(CharacterId CharacterID, Texture Hand, Texture Arm)
{
    /// <summary>Returns the textures of the hand and sleeve that belong to the current patient.</summary>
    public static ChildHands FindForCurrentPatient(ChildHands[] all) =>
        all.First(static hands => hands.CharacterID == CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
}
