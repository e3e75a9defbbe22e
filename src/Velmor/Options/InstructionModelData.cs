/// <summary>The languages in which there may be a rulebook.</summary>
public enum InstructionLanguage { en, fr, it, de, es, pl, ru, ja, zhCN, zhTW, ptBR, nl, tr }

/// <summary>The address of something in each language.</summary>
public sealed class EnumInstructionModelDictionary : OrderedDictionary<InstructionLanguage, string>;

/// <summary>The addresses of one rulebook.</summary>
public sealed class InstructionModelData
{
    public EnumInstructionModelDictionary instructionURLDictionary { get; } = [];

    /// <summary>A rulebook that ships with the game: "Name.de.html" for German. English has no code, and serves where a language has none.</summary>
    public static InstructionModelData Shipped(string file)
    {
        var data = new InstructionModelData();
        string english = Path.GetFullPath(Path.Combine(Folders.Data, "Resources", file));
        foreach (InstructionLanguage language in Enum.GetValues<InstructionLanguage>())
        {
            string code = $"{language}";
            string own = Path.ChangeExtension(english, (code.Length > 2 ? code.Insert(2, "-") : code) + Path.GetExtension(file));
            data.instructionURLDictionary[language] = new Uri(File.Exists(own) ? own : english).AbsoluteUri;
        }
        return data;
    }
}

/// <summary>Holds what several screens look up.</summary>
public sealed class DataAggregator : GenericSingletonClass<DataAggregator>
{
    public InstructionModelData instructionModelData = InstructionModelData.Shipped("Rulebook.html");
    public InstructionModelData instructionDLCModelData = InstructionModelData.Shipped("RulebookExpansion.html");
}
