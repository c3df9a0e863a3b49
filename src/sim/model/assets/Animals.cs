namespace Velmora.Sim;

// Each animal is a kind of its own, so that it can also be asked for by type.
public sealed class Gazelle : CharacterSpec;
public sealed class Zebra : CharacterSpec;
public sealed class Warthog : CharacterSpec;
public sealed class Lion : CharacterSpec;
public sealed class Cheetah : CharacterSpec;
public sealed class Hyena : CharacterSpec;
public sealed class Wildebeest : CharacterSpec;
public sealed class Crocodile : CharacterSpec;
public sealed class Giraffe : CharacterSpec;
public sealed class Hippo : CharacterSpec;
public sealed class Tiger : CharacterSpec;
public sealed class Wolf : CharacterSpec;
public sealed class Elephant : CharacterSpec;
public sealed class Bear : CharacterSpec;
