using System.Buffers.Binary;

namespace Toybox.Recordings;

/// <summary>Writer for a MIDI track. The delay of each event is the time since the previous event, in ticks.</summary>
/// <param name="channel">MIDI channel for all events, from 0 to 15.</param>
sealed class MidiTrack(int channel)
{
    public const int TicksPerSecond = 1000;

    /// <summary>MIDI channel for percussion, whose notes select a drum instead of a pitch.</summary>
    public const int DrumChannel = 9;

    // Without a tempo in the file, the default applies: two quarter notes per second.
    const int TicksPerQuarterNote = TicksPerSecond / 2;

    // First bytes of MIDI events, without the channel.
    const int NoteOff = 0x80;
    const int NoteOn = 0x90;
    const int ControlChange = 0xB0;
    const int ProgramChange = 0xC0;

    // Numbers of MIDI controllers.
    const int BankSelect = 0;
    const int AllSoundOff = 120;

    readonly List<byte> events = [];

    /// <summary>Selects an instrument of the sound font.</summary>
    public void SelectInstrument(int bank, int program)
    {
        events.AddRange([0, (byte)(ControlChange + channel), BankSelect, (byte)bank]);
        events.AddRange([0, (byte)(ProgramChange + channel), (byte)program]);
    }

    public void StartNote(int key, int delay) => AddEvent(delay, NoteOn, key, 88);

    /// <summary>Releases a note, which then fades out.</summary>
    public void ReleaseNote(int key, int delay) => AddEvent(delay, NoteOff, key, 0);

    /// <summary>Silences all notes immediately.</summary>
    public void StopSounds(int delay) => AddEvent(delay, ControlChange, AllSoundOff, 0);

    /// <summary>Returns the bytes of a MIDI file that contains only this track.</summary>
    public byte[] ToFile()
    {
        byte[] endOfTrack = [0, 0xFF, 0x2F, 0];
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, events.Count + endOfTrack.Length);
        byte[] header = [0, 0, 0, 6, 0, 0, 0, 1, TicksPerQuarterNote >> 8, TicksPerQuarterNote & 255];
        return [.. "MThd"u8, .. header, .. "MTrk"u8, .. length, .. events, .. endOfTrack];
    }

    void AddEvent(int delay, int status, int firstByte, int secondByte)
    {
        // Delays are variable-length quantities: each byte contains seven bits, and the highest bit is set in all but the last byte.
        events.AddRange([(byte)(0x80 | delay >> 7), (byte)(delay & 127)]);
        events.AddRange([(byte)(status + channel), (byte)firstByte, (byte)secondByte]);
    }
}
