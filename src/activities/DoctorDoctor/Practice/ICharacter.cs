namespace Mobbi.DoctorDoctor;

/// <summary>Figure that represents one of the named characters, such as a particular parent or kid.</summary>
interface ICharacter
{
    CharacterId CharacterID { set; }
}
