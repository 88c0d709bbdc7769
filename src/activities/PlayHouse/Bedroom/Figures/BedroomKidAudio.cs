namespace Mobbi.PlayHouse;

/// <summary>Voice clips of the kid in the bedroom.</summary>
enum BedroomKidAudio { Greeting, Yay, Yawn, Laugh, Gasp, Excited, Exhale }
