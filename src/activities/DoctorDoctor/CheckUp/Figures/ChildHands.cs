namespace Mobbi.DoctorDoctor;

/// <summary>One patient's right hand and sleeve, from close by. The left ones are their mirror image.</summary>
sealed record ChildHands(CharacterId CharacterID, Picture Hand, Picture Arm)
{
    public static ChildHands OfPatient(ChildHands[] all) =>
        all.First(static hands => hands.CharacterID == CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
}
