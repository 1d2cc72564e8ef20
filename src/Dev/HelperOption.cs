using Content;

namespace Dev;

/// <summary>Which helper comes along, as --helper says.</summary>
internal static class HelperOption
{
    extension(Options options)
    {
        /// <summary>None when nothing is said.</summary>
        public short? Helper
        {
            get
            {
                if (!options.Has("helper"))
                    return null;
                string table = Path.Combine(ContentPlaces.Find().Sources, "tables", "character.csv");
                using StreamReader text = File.OpenText(table);
                IEnumerable<CharacterTable> helpers = CsvTable.ReadTable<CharacterTable>(text, table, _ => { }).Values.Where(row => row.skill > 0);
                return short.Parse(options.Choice("helper", helpers.Select(row => $"{row.index}"))!);
            }
        }
    }
}
