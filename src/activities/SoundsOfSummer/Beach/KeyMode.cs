namespace Mobbi.SoundsOfSummer;

/// <summary>What the keys sound like. Sounds have these names.</summary>
public enum KeyMode { xylophone, steeldrum, pipes }
