namespace Mobbi.FestiveFun;

/// <summary>Part of the carol that a member of the choir sings or plays.</summary>
/// <param name="Loop">Name of the stem with the part in the carol that the choir repeats.</param>
/// <param name="OneShot">Name of the stem with the part in the carol that Santa conducts.</param>
sealed record CarolPart(string Loop, string OneShot);
