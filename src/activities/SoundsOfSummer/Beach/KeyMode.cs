namespace Mobbi.SoundsOfSummer;

/// <summary>Instrument whose sounds the keyboard plays. The members are spelled as in sound names.</summary>
public enum KeyMode { xylophone, steeldrum, pipes }
