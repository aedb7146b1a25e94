/*
 * Turns messages into packets and back. Write serialises a message, compresses it if it is large
 * and puts the header in front. On the way in, TryTake cuts one complete packet off the received
 * bytes and Read then unpacks and parses it; the sending loop of StreamConnection also uses
 * TryTake, to find where packets end. Bad input throws an SfsException, on which PipeConnection
 * closes.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;

namespace Zorvanta.Protocol;

/// <summary>One message on the wire: a byte of flags, the length, and the message as a key-value object.</summary>
public static class Packet
{
    /// <summary>The size limit of a message in bytes, both as a packet and unpacked.</summary>
    public const int Longest = 500_000;

    /// <summary>
    /// A message may contain one value per this number of bytes. That leaves room for the longest possible list, of 65,535
    /// values, in the longest message.
    /// </summary>
    const int BytesPerValue = 7;

    const byte Binary = 0x80;
    const byte Encrypted = 0x40;
    const byte Compressed = 0x20;
    const byte Tunnelled = 0x10;
    const byte LongLength = 0x08;

    public static byte[] Write(Message message, int compressAbove = int.MaxValue)
    {
        var writer = new SfsWriter();
        writer.Write(message.ToObject());
        var payload = writer.Written;
        // Checked before compression, because Read limits the unpacked size too.
        if (payload.Length > Longest) throw new SfsException($"A message of {payload.Length} bytes is too long to send.");
        byte flags = Binary;
        if (payload.Length > compressAbove)
        {
            payload = Compress(payload);
            flags |= Compressed;
        }
        // The size after compression decides: 65,535 bytes still fit the short header, 65,536 need
        // the long one.
        bool isLong = payload.Length > ushort.MaxValue;
        byte[] packet = new byte[(isLong ? 5 : 3) + payload.Length];
        packet[0] = isLong ? (byte)(flags | LongLength) : flags;
        if (isLong) BinaryPrimitives.WriteInt32BigEndian(packet.AsSpan(1), payload.Length);
        else BinaryPrimitives.WriteUInt16BigEndian(packet.AsSpan(1), (ushort)payload.Length);
        payload.CopyTo(packet.AsSpan(packet.Length - payload.Length));
        return packet;
    }

    /// <summary>Takes the first packet off the buffer, header included, once all of it has arrived.</summary>
    public static bool TryTake(ref ReadOnlySequence<byte> buffer, out ReadOnlySequence<byte> packet, int longest = Longest)
    {
        packet = default;
        Span<byte> header = stackalloc byte[5];
        // The header may be incomplete or spread over several segments, so up to five bytes are
        // copied together first.
        int available = (int)Math.Min(header.Length, buffer.Length);
        buffer.Slice(0, available).CopyTo(header);
        if (available == 0) return false;
        // Judged from the first byte alone, without waiting for the length: 0x80 and 0xA0 pass,
        // 0xC0 is refused.
        if ((header[0] & (Binary | Encrypted | Tunnelled)) != Binary)
            throw new SfsException($"No packet starts with {header[0]:x2}.");
        int headerLength = HeaderLength(header[0]);
        if (available < headerLength) return false;
        // The total includes the header: 80 01 00 gives 3 + 256 = 259. The long form is read
        // unsigned, so a huge value can't turn negative and slip under the limit.
        long length = headerLength + (headerLength == 5
            ? BinaryPrimitives.ReadUInt32BigEndian(header[1..])
            : BinaryPrimitives.ReadUInt16BigEndian(header[1..]));
        // Comes before the wait for the rest, so an oversized packet is refused by its header
        // instead of being collected.
        if (length > longest) throw new SfsException($"A packet of {length} bytes is too long.");
        if (buffer.Length < length) return false;
        // A slice of the same memory, not a copy, so it must be used before the pipe is advanced
        // past it.
        packet = buffer.Slice(0, length);
        buffer = buffer.Slice(length);
        return true;
    }

    /// <summary>Reads the message in a complete packet.</summary>
    public static Message Read(ReadOnlySpan<byte> packet, int longest = Longest, bool takesCompressed = true)
    {
        var payload = packet[HeaderLength(packet[0])..];
        if ((packet[0] & Compressed) != 0)
        {
            if (!takesCompressed) throw new SfsException("No compressed message is taken yet.");
            payload = Decompress(payload, longest);
        }
        // With the default limit this allows 500,000 / 7 = 71,428 values.
        return Message.From(SfsReader.ReadObject(payload, mostValues: longest / BytesPerValue));
    }

    static int HeaderLength(byte flags) => (flags & LongLength) == 0 ? 3 : 5;

    static byte[] Compress(ReadOnlySpan<byte> payload)
    {
        using var result = new MemoryStream();
        // This stream must be closed before the result is read, since closing writes the last
        // compressed bytes.
        using (var zlib = new ZLibStream(result, CompressionLevel.Fastest))
            zlib.Write(payload);
        return result.ToArray();
    }

    static ReadOnlySpan<byte> Decompress(ReadOnlySpan<byte> payload, int longest)
    {
        try
        {
            using var zlib = new ZLibStream(new MemoryStream(payload.ToArray()), CompressionMode.Decompress);
            using var result = new MemoryStream();
            byte[] chunk = new byte[8192];
            for (int count; (count = zlib.Read(chunk)) > 0;)
            {
                // Tested for each chunk before it is stored, so a small packet that unpacks to a
                // huge message stops early.
                if (result.Length + count > longest) throw new SfsException($"A message of more than {longest} bytes.");
                result.Write(chunk, 0, count);
            }
            // The stream's buffer can be longer than its content, hence the cut.
            return result.GetBuffer().AsSpan(0, (int)result.Length);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            throw new SfsException("Broken compression.", error);
        }
    }
}
