/*
 * Maps each kind of log record to the number that names its element, and builds an empty record
 * from such a number. On writing, LogInfo turns its RecordCode into a name through ElementName; on
 * reading, ActionLog and LogInfo pass the name to CodeOf and the code to CreateRecord, then let
 * the new record read itself. The two predicates limit what may be nested in another record, and
 * LogInfo applies them both when it writes and when it reads.
 */
using System.Globalization;
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>The numbers under which the kinds of log records stand in the game's document.</summary>
static class LogInfoCodes
{
    /// <summary>
    /// These numbers stand in stored documents, so renumbering a kind makes older documents read as
    /// something else. A new kind needs a number here, a RecordCode override and a case in
    /// CreateRecord.
    /// </summary>
    public const int PayResource = 0;
    public const int PayNonboardResource = 1;
    public const int HexUnitResource = 2;
    public const int Combat = 3;
    public const int Upgrade = 4;
    public const int Enlist = 5;
    public const int Build = 6;
    public const int Deploy = 7;
    public const int Production = 8;
    public const int GainNonboardResource = 9;
    public const int Factory = 10;
    public const int Worker = 11;
    public const int SneakPeak = 12;
    public const int Star = 13;
    public const int TokenAction = 14;
    public const int PassCoin = 15;

    public static string ElementName(int code) => "L" + code.ToString(CultureInfo.InvariantCulture);

    /// <summary>The code in an element's name; none when the name does not end in a number after its first character.</summary>
    public static int? CodeOf(string elementName)
        => int.TryParse(elementName.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var code) ? code : null;

    public static bool IsPayment(int code) => code is PayResource or PayNonboardResource;

    /// <summary>
    /// Passes 2 to 9, 11, 12, 14 and 15. A kind numbered above PassCoin stays out until the upper
    /// bound is moved.
    /// </summary>
    public static bool IsAdditionalGain(int code) => code is >= HexUnitResource and <= PassCoin and not (Factory or Star);

    /// <summary>
    /// The record comes back without data; the caller must still call its ReadXml. CodeOf takes any
    /// number, so "L16" is refused only here.
    /// </summary>
    public static LogInfo CreateRecord(int code, GameManager gameManager) => code switch
    {
        PayResource => new PayResourceLogInfo(gameManager),
        PayNonboardResource => new PayNonboardResourceLogInfo(gameManager),
        HexUnitResource => new HexUnitResourceLogInfo(gameManager),
        Combat => new CombatLogInfo(gameManager),
        Upgrade => new UpgradeLogInfo(gameManager),
        Enlist => new EnlistLogInfo(gameManager),
        Build => new BuildLogInfo(gameManager),
        Deploy => new DeployLogInfo(gameManager),
        Production => new ProductionLogInfo(gameManager),
        GainNonboardResource => new GainNonboardResourceLogInfo(gameManager),
        Factory => new FactoryLogInfo(gameManager),
        Worker => new WorkerLogInfo(gameManager),
        SneakPeak => new SneakPeakLogInfo(gameManager),
        Star => new StarLogInfo(gameManager),
        TokenAction => new TokenActionLogInfo(gameManager),
        PassCoin => new PassCoinLogInfo(gameManager),
        _ => throw new XmlException($"There is no log record {ElementName(code)}"),
    };
}
