namespace Toybox.Game.Tests;

/// <summary>Fault in the server's response to a request for news or pictures.</summary>
public enum NewsFault
{
    /// <summary>No response until the request times out.</summary>
    Timeout,

    /// <summary>A response that ends before its announced length.</summary>
    BrokenConnection,

    /// <summary>A web page in place of the requested file, as public networks send it before a login.</summary>
    LoginPage,

    TooLong,
    InvalidId,
    UnknownVersion,
    HalfFeed,

    /// <summary>A picture in place of a feed.</summary>
    Picture,

    HalfPicture,
    HugePicture,
}
