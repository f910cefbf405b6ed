namespace Pemko.Workshop.Localisation;

/// <summary>One sheet with all that the languages lack, for those who translate, and its way back into the tables of the languages.</summary>
static class TextSheet
{
    internal const string Help = """
          missing-texts SHEET.csv   one sheet of all texts that any language lacks, to be filled in
          take-texts SHEET.csv      takes it back, filled in wholly or partly, and builds the string tables
        """;

    static readonly string[] columns = ["language", "name", "id", "where", "max", "note", "english", "text"];

    internal static int Write(string file)
    {
        if (File.Exists(file)) throw new IOException($"{file} is there already, perhaps with translations: choose another name");
        var texts = TextSources.Rows();
        var rows = from language in TextSources.Read().Languages
                   from id in language.Missing
                   let text = texts[id]
                   select (string[])[language.Code, language.Name, id, text["where"], text["max"], text["note"], text["english"], ""];
        var missing = rows.ToList();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Table.Write(file, [columns, .. missing]);
        Console.WriteLine($"{missing.Count} texts to be translated");
        return 0;
    }

    internal static int Take(string file)
    {
        var (known, languages) = (TextSources.Rows().Keys.ToList(), TextSources.Read().Languages.Select(language => language.Code).Where(code => code != "EN").ToList());
        var translated = Table.Read(file, ",;\t").Where(row => row["text"].Trim() != "").ToList();
        if (translated.Count == 0) throw new FormatException($"{file} has no translations in its column \"text\"");
        foreach (var row in translated)
        {
            if (!languages.Contains(row["language"])) throw row.Error($"there is no language \"{row["language"]}\"");
            if (!known.Contains(row["id"])) throw row.Error($"there is no text \"{row["id"]}\"");
        }
        foreach (var language in translated.GroupBy(row => row["language"]))
        {
            var table = TextSources.TableOf(language.Key);
            var texts = Table.Read(table).ToDictionary(row => row["id"], row => row["text"]);
            foreach (var row in language)
            {
                var (id, text) = (row["id"], row["text"].Trim());
                // A correction, or an old sheet that undoes one.
                if (texts.GetValueOrDefault(id, "") is not "" and var before && before != text) Console.WriteLine($"{language.Key}: {id} was \"{before}\", now it is \"{text}\"");
                texts[id] = text;
            }
            Table.Write(table, [["id", "text"], .. texts.OrderBy(text => known.IndexOf(text.Key)).Select(text => (string[])[text.Key, text.Value])]);
            Console.WriteLine($"{language.Key}: {language.Count()} texts");
        }
        return TextsCommand.Run();
    }
}
