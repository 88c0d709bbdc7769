namespace Mobbi.PlayHouse;

/// <summary>What the kid in the bedroom can say.</summary>
enum BedroomKidAudio { Greeting, Yay, Yawn, Laugh, Gasp, Excited, Exhale }
