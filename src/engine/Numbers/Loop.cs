namespace Toybox;

/// <summary>How a glide goes on when it runs more than once.</summary>
public enum Loop
{
    /// <summary>From the start again.</summary>
    Again,

    /// <summary>Back the way it came, then there again.</summary>
    ToAndFro,

    /// <summary>From where it has arrived, just as far again.</summary>
    Onward,
}
