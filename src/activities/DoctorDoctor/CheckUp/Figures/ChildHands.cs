namespace Mobbi.DoctorDoctor;

/// <summary>Textures of a patient's right hand and sleeve. Mirror them for the left hand.</summary>
sealed record ChildHands(CharacterId CharacterID, Texture Hand, Texture Arm)
{
    /// <summary>Returns the hand textures of the current patient.</summary>
    public static ChildHands FindForCurrentPatient(ChildHands[] all) =>
        all.First(static hands => hands.CharacterID == CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
}
