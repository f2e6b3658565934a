/*
 * A build task that parses .po catalogues and writes a binary .mo file for each. Execute takes the
 * files one by one: Read collects the pairs of original and translation in sorted order, and
 * Compile lays them out as bytes. Faults in a catalogue go to the build log through Fail without
 * ending Read, so one run reports all that it finds in a file; Execute then stops before writing
 * that file.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// <summary>Turns readable message catalogues (.po) into the compiled ones (.mo) that the game reads.</summary>
public class CompileTexts : Task
{
    /// <summary>
    /// Sources and Outputs are matched by index, so there must be an output for each source.
    /// </summary>
    [Required] public ITaskItem[] Sources { get; set; }
    [Required] public ITaskItem[] Outputs { get; set; }

    public override bool Execute()
    {
        for (var i = 0; i < Sources.Length; i++)
        {
            var texts = Read(Sources[i].ItemSpec);
            if (Log.HasLoggedErrors) return false;
            Directory.CreateDirectory(Path.GetDirectoryName(Outputs[i].ItemSpec));
            File.WriteAllBytes(Outputs[i].ItemSpec, Compile(texts));
        }
        return true;
    }

    SortedDictionary<string, string> Read(string path)
    {
        // A .mo file lists its originals in sorted order so that readers can use a binary search.
        // Ordinal comparison keeps the order independent of the culture of the building machine.
        var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
        var parts = new[] { new StringBuilder(), new StringBuilder() };
        // The index into parts: 0 while a msgid is being read, 1 for its msgstr, -1 outside an
        // entry.
        var part = -1;
        var began = 0;

        // Ends the current entry and stores it if its msgstr has begun. Runs at each msgid and
        // once more after the last line, since nothing else would end the final entry.
        void Keep()
        {
            if (part == 1)
            {
                if (texts.ContainsKey(parts[0].ToString())) Fail(path, began, "this text stands here twice: " + parts[0]);
                texts[parts[0].ToString()] = parts[1].ToString();
            }
            parts[0].Clear();
            parts[1].Clear();
            part = -1;
        }

        var lines = File.ReadAllLines(path);
        for (var n = 0; n < lines.Length; n++)
        {
            var line = lines[n].Trim();
            if (line == "" || line[0] == '#') continue;
            if (line.StartsWith("msgid \""))
            {
                Keep();
                part = 0;
                began = n + 1;
                // Cuts off the keyword but leaves the quote, so msgid "Buy" becomes "Buy" and
                // passes through the same check below as a continuation line.
                line = line.Substring(6);
            }
            else if (line.StartsWith("msgstr \"") && part == 0)
            {
                part = 1;
                line = line.Substring(7);
            }
            if (part < 0 || line.Length < 2 || line[0] != '"' || line[line.Length - 1] != '"')
                Fail(path, n + 1, "expected msgid, msgstr or a text in quotes");
            else parts[part].Append(Unescape(line.Substring(1, line.Length - 2)));
        }
        Keep();

        // A text without a translation is shown as it stands.
        foreach (var empty in texts.Where(t => t.Value == "").Select(t => t.Key).ToList()) texts.Remove(empty);
        return texts;
    }

    void Fail(string path, int line, string message) => Log.LogError(null, null, null, path, line, 0, 0, 0, message);

    static string Unescape(string text)
    {
        var result = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            // A backslash at the very end stands for itself. Otherwise ++i moves on first, and the
            // later comparisons see the escaped character: n and t become a line break and a tab,
            // and anything else, such as a quote, is taken as it is.
            if (text[i] != '\\' || i + 1 == text.Length) result.Append(text[i]);
            else result.Append(text[++i] == 'n' ? '\n' : text[i] == 't' ? '\t' : text[i]);
        }
        return result.ToString();
    }

    /// <summary>Header, table of the originals, table of the translations, then all texts, each with a zero behind it.</summary>
    static byte[] Compile(SortedDictionary<string, string> texts)
    {
        const int header = 28;
        // Keys and values come in the same order, so the translation of text i stands at i +
        // texts.Count. This lets one loop write both tables.
        var all = texts.Keys.Concat(texts.Values).Select(Encoding.UTF8.GetBytes).ToList();
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        // Seven numbers of four bytes make up the 28 of the header: the format's magic number, its
        // version, the count, where the two tables begin, and an empty hash table.
        foreach (var number in new[] { unchecked((int)0x950412de), 0, texts.Count, header, header + 8 * texts.Count, 0, 0 })
            writer.Write(number);
        // Texts begin behind both tables, at eight bytes an entry: two pairs give 28 + 8 * 4 = 60.
        // The stored length leaves out the closing zero, but place has to step over it.
        var place = header + 8 * all.Count;
        foreach (var text in all)
        {
            writer.Write(text.Length);
            writer.Write(place);
            place += text.Length + 1;
        }
        foreach (var text in all)
        {
            writer.Write(text);
            writer.Write((byte)0);
        }
        return file.ToArray();
    }
}
