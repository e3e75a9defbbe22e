/*
 * Builds the sounds of the player's board by mixing struck metal, wood, coins, paper and noise.
 * SoundSet finds the public methods by reflection, calls them without arguments and names the .wav
 * file after the method, so a public method here must stay parameterless and renaming it renames
 * its file. The private helpers hold the shared motifs and the endings. Add, Gain and Room change
 * the Sound they are called on and return it, so the order in a chain matters. Gains here only
 * balance the layers, because Loudness.Level scales the finished mix by the method's Level, or
 * else by the class's Click.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>The player mat: every action has one family; its choice is short, its confirmation has weight.</summary>
[Level(LevelAttribute.Click)]
public static class PlayerMatSounds
{
    public static Sound PlayersBoardBolsterPowerClick() => Power(1);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardBolsterPowerConfirm() => Confirmed(Power(1.12));
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardBolsterPowerConfrm() => Confirmed(Power(1.06));
    public static Sound PlayersBoardBolsterAmmoClick() => Ammunition(1);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardBolsterAmmoConfrm() => Confirmed(Ammunition(1.12));
    public static Sound PlayersBoardEarnCashClic() => Cash(1);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardEarnCashConfrm() => Confirmed(Cash(1.1));
    public static Sound PlayersBoardGainPopularityClick() => Popularity(0);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardGainPopularityConfrm() => Confirmed(Popularity(2));
    public static Sound PlayersBoardMoveClick() => Step(3).Add(Wood(640), 0.02, 0.6);
    /// <summary>
    /// The seeds 3 and 5 give the two footfalls different noise, so the second does not sound like
    /// a copy of the first.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardMoveConfirm() => Confirmed(Step(3).Add(Step(5), 0.13));
    public static Sound PlayersBoardProduceClick() => Hammer(640);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardProduceConfirm() => Confirmed(Hammer(640).Add(Hammer(760), 0.12));
    public static Sound PlayersBoardTradeClick() => Coin(2900, 0.1).Add(Grains(0.14, 4, 3000, 30), 0, 0.7);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardTradeConfrm() => Confirmed(Cash(0.94));
    /// <summary>
    /// Ticks start while i / 34 is below 0.16 - 0.03, so this gives five; the confirmation's 0.26
    /// seconds gives eight, the last at about 0.206, just before its metal at 0.25.
    /// </summary>
    public static Sound PlayersBoardUpgradeClick() => Cogs(0.16, 34, 0);
    public static Sound PlayersBoardUpgradeChoose() => Cogs(0.1, 34, 1).Add(Metal(1150, 0.12), 0.09, 0.6);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardUpgradeConfrm() => Confirmed(Cogs(0.26, 34, 0).Add(Metal(1400, 0.3), 0.25));
    /// <summary>
    /// Gain comes before Add so that it quietens the steam alone; placed at the end it would scale
    /// the metal too and leave the balance unchanged.
    /// </summary>
    public static Sound PlayersBoardDeplyClick() => Steam(0.22, 8).Gain(0.4).Add(Metal(420, 0.25), 0.005);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardDeplyConfrm() =>
        Confirmed(Steam(0.3, 8).Gain(0.4).Add(Metal(330, 0.5), 0.01).Add(Thud(62, 0.3), 0.01, 1.2));
    public static Sound PlayersBoardBuildClick() => Wood(390, 0.12).Add(Wood(520, 0.09), 0.07);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardBuildConfrm() =>
        Confirmed(Wood(390, 0.12).Add(Wood(460, 0.12), 0.1).Add(Wood(390, 0.12), 0.2));
    public static Sound PlayersBoardEnlistClick() => Wood(520).Add(Paper(0.12, 14, peak: 0.05), 0.01, 0.7);
    [Level(LevelAttribute.Confirmation)] public static Sound PlayersBoardEnlistConfrm() => Confirmed(Paper(0.16, 14).Add(Thud(130, 0.12), 0.13));
    public static Sound PlayersBoardReverseUsingClick() => Wood(820, 0.05).Add(Wood(560, 0.07), 0.06);
    public static Sound PlayersBoardInactiveScreenClick() => Wood(240, 0.07).Add(Wood(225, 0.07), 0.08, 0.7);
    public static Sound PlayersBoardLightsOn() => Wood(1500, 0.03).Add(Glass(1760, 0.5), 0.03, 0.4);
    public static Sound PlayersBoardBulbGlow() => Glass(1320, 0.8).Add(Glass(1980, 0.7), 0.05, 0.4);
    [Level(LevelAttribute.Hover)] public static Sound PlayersBoardShowEnemysboardHold() => Wood(480, 0.08).Add(Paper(0.2, 21, 1500, 3600, 0.05), 0.01);
    /// <summary>
    /// The sweep of the hold sound runs backwards here, from 3600 down to 1500, and in 0.12 instead
    /// of 0.2 seconds.
    /// </summary>
    [Level(LevelAttribute.Hover)] public static Sound PlayersBoardShowEnemysboardRelease() => Wood(360, 0.08).Add(Paper(0.12, 22, 3600, 1500, 0.05), 0.01);

    public static Sound PlayersBoardChooseToBuildMine() => Metal(700, 0.18).Add(Grains(0.1, 2, 2200, 14), 0.03);
    public static Sound PlayersBoardChooseToBuildMonument() => Wood(300, 0.14).Add(Glass(980, 0.3), 0.02, 0.4);
    public static Sound PlayersBoardChooseToBuildArmory() => Metal(950, 0.22).Add(Metal(1270, 0.15), 0.05);
    public static Sound PlayersBoardChooseToBuildMill() => Wood(520, 0.1).Add(Whoosh(0.2, 6, 400, 900), 0.03, 0.8);
    [Level(LevelAttribute.Event)] public static Sound PlayersBoardBuildMine() =>
        Built(Metal(620, 0.3).Add(Metal(700, 0.3), 0.16).Add(Grains(0.35, 3, 1900, 60), 0.2));
    /// <summary>
    /// Bell takes hertz, not a note number, hence Frequency(60), about 261.6. Its strongest partial
    /// lies at twice that, so the ear hears roughly 523.
    /// </summary>
    [Level(LevelAttribute.Event)] public static Sound PlayersBoardBuildMonument() => Built(Grains(0.3, 5, 1300, 40).Add(Bell(Frequency(60), 1.1), 0.24, 0.6));
    [Level(LevelAttribute.Event)] public static Sound PlayersBoardBuildArmory() =>
        Built(Metal(900, 0.3).Add(Metal(1190, 0.3), 0.13).Add(Metal(760, 0.4), 0.26));
    /// <summary>
    /// The first whoosh ends at 0.47 and the second starts at 0.42, so they overlap by 0.05
    /// seconds; the seeds 6 and 7 keep their noise different.
    /// </summary>
    [Level(LevelAttribute.Event)] public static Sound PlayersBoardBuildMill() =>
        Built(Wood(430, 0.12).Add(Whoosh(0.35, 6, 300, 800), 0.12, 1.2).Add(Whoosh(0.35, 7, 300, 800), 0.42));

    [Level(LevelAttribute.Confirmation)] public static Sound EnlistGainPowerClick() => Joined(Power(1.1));
    [Level(LevelAttribute.Confirmation)] public static Sound EnlistEarnCashClick() => Joined(Cash(1.05));
    [Level(LevelAttribute.Confirmation)] public static Sound EnlistPopularityClick() => Joined(Popularity(2));
    [Level(LevelAttribute.Confirmation)] public static Sound EnlistBolsterAmmoClick() => Joined(Ammunition(1.05));
    /// <summary>
    /// These four carry no Level of their own and so fall back to the class's Click, quieter than
    /// the Enlist sounds above.
    /// </summary>
    public static Sound RecruitBonusGainPowerClick() => Power(1.2);
    public static Sound RecruitBonusEarnCashClick() => Cash(1.16);
    public static Sound RecruitBonusPopularityClick() => Popularity(4);
    public static Sound RecruitBonusBolsterAmmoClick() => Ammunition(1.16);

    /// <summary>
    /// The factor moves only the metal: 1.12 gives 481.6 hertz, while the thud stays at 90.
    /// </summary>
    static Sound Power(double pitch) => Metal(430 * pitch, 0.22).Add(Thud(90, 0.14), 0, 0.8);
    static Sound Ammunition(double pitch) => Metal(1500 * pitch, 0.07).Add(Metal(1180 * pitch, 0.12), 0.06).Add(Wood(700, 0.04), 0.06, 0.5);
    static Sound Cash(double pitch) => Coin(3000 * pitch).Add(Coin(3400 * pitch), 0.055, 0.8).Add(Coin(2750 * pitch), 0.12, 0.7);
    /// <summary>
    /// Here the argument is a shift in half tones, not a factor: 0 plays 72, 76, 79 and 2 plays 74,
    /// 78, 81, so the chord keeps its intervals.
    /// </summary>
    static Sound Popularity(double up) => Pluck(72 + up, 0.45).Add(Pluck(76 + up, 0.5), 0.06).Add(Pluck(79 + up, 0.6), 0.12);
    /// <summary>
    /// Takes the metal's pitch in hertz, unlike the factors of Power and Cash; the wood stays at
    /// 310.
    /// </summary>
    static Sound Hammer(double pitch) => Metal(pitch, 0.2).Add(Wood(310, 0.09), 0, 0.9);
    /// <summary>
    /// Room comes last so that the thud echoes with the rest; it also lengthens the sound by its
    /// 0.3 seconds of tail. The argument itself is changed, so pass a newly made Sound.
    /// </summary>
    static Sound Confirmed(Sound sound) => sound.Add(Thud(78, 0.2), 0.01, 0.5).Room(0.2, 0.3);
    static Sound Built(Sound sound) => sound.Add(Thud(58, 0.35), 0, 1.1).Room(0.25, 0.4);
    static Sound Joined(Sound sound) => sound.Add(Paper(0.1, 33, peak: 0.05), 0.01, 0.5);
}
