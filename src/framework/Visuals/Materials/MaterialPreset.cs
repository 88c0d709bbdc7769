namespace Mobbi;

/// <summary>Ready looks of moulded things. They set gloss and, for faces, the part of the picture that shows.</summary>
public enum MaterialPreset
{
    None, ShinyPlasticRound, ShinyPlasticBoxy, SatinRubber, TottleFace, TottleHands, TottleTorso, TottleHair, TottleArms, TottleLegs,
        TottleHips,
}
