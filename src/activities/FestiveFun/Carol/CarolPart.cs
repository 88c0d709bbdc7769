namespace Mobbi.FestiveFun;

/// <summary>A choir member's vocal or instrumental part in the carol.</summary>
/// <param name="Loop">Name of the part's stem for the looping carol.</param>
/// <param name="OneShot">Name of the part's stem for the one-shot carol that Santa conducts.</param>
sealed record CarolPart(string Loop, string OneShot);
