namespace Mobbi.DoctorDoctor;

/// <summary>One patient's right hand and sleeve, from close by. The left ones are their mirror image.</summary>
sealed record ChildHands(CharacterId CharacterID, Texture Hand, Texture Arm)
{
    public static ChildHands OfPatient(ChildHands[] all) =>
        all.First(static hands => hands.CharacterID == CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
}
