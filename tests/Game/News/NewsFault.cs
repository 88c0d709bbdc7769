namespace Toybox.Game.Tests;

/// <summary>Fault in the server's response to a request for news or pictures.</summary>
public enum NewsFault
{
    /// <summary>No response until the request times out.</summary>
    Timeout,

    /// <summary>Connection that is closed before the whole response has been sent.</summary>
    BrokenConnection,

    /// <summary>Login page of a public network (captive portal) instead of the requested file.</summary>
    LoginPage,

    TooLong,
    InvalidId,
    UnknownVersion,
    HalfFeed,

    /// <summary>Picture instead of a feed.</summary>
    Picture,

    HalfPicture,
    HugePicture,
}
